import type { CSSProperties, FormEvent, PropsWithChildren } from "react";

/**
 * A long page pays for all of its parts at each key: the browser looks through every field that belongs to no form,
 * and draws what nobody sees. So each group is a form of its own, and rests while it is out of sight.
 */
export const EntryGroup = ({ children }: PropsWithChildren) => (
  <form onSubmit={stay} style={GROUP}>
    {children}
  </form>
);

/** Enter would leave the page. */
const stay = (event: FormEvent) => event.preventDefault();

const GROUP: CSSProperties = {
  display: "flex",
  flexDirection: "column",
  contentVisibility: "auto",
  containIntrinsicSize: "auto 400px",
};
