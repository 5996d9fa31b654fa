import { Redirect } from "expo-router";

/** An address of the route tree without a page of its own. */
export default function AuthHandoff() {
  return <Redirect href="/auth/login" />;
}
