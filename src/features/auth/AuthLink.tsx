import { Button, type ButtonProps } from "#/components/foundation/Button";

/** Leads to another step of the way in. */
export const AuthLink = (props: Pick<ButtonProps, "id" | "title" | "onPress">) => (
  <Button type="clear" color="warning" {...props} />
);
