import { LostPhotographDialog } from "./LostPhotographDialog";
import { WaitingNotice } from "./WaitingNotice";

/** What is told on whichever page a signed-in user is. */
export const Notices = () => (
  <>
    <WaitingNotice />
    <LostPhotographDialog />
  </>
);
