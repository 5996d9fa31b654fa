import { Typography } from "#/components/foundation/Typography";
import { Tooltip } from "#/components/overlays/Tooltip";
import type { Sample } from "../../sample";

const START = { alignSelf: "flex-start" } as const;

export const samples: Sample[] = [
  {
    name: "Tooltip",
    about: "Hides by itself after three seconds.",
    states: {
      warning: () => (
        <Tooltip text="The doctor is away on this day" containerStyle={START}>
          <Typography>Press here</Typography>
        </Tooltip>
      ),
      primary: () => (
        <Tooltip color="primary" text="Open until 18:00" containerStyle={START}>
          <Typography>Or here</Typography>
        </Tooltip>
      ),
    },
  },
];
