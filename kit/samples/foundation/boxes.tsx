/*
 * Shows the containers: sections, cards, item cards, transitions and placeholders. Block fills a
 * section with defaults that a state can override one by one, and Fading adds the button and the
 * state that a transition needs to be seen. The other samples are written out in place with fixed
 * content, and their handlers do nothing.
 */
import { useState } from "react";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { Transition } from "#/components/foundation/Transition";
import { Typography } from "#/components/foundation/Typography";
import type { Sample } from "../../sample";

const ignore = () => undefined;

/**
 * The props come after the defaults and so replace them, even with undefined: the state for
 * signing in removes the icon and the button that way. The text inside isn't affected, since
 * children written in the element win over spread ones.
 */
const Block = (props: SectionProps) => (
  <Section
    icon="hospital"
    titleText="Healthcare provider"
    subtitleText="Where the patient is followed"
    addon={<Button size="sm" type="outline" color="secondary" title="Edit" onPress={ignore} />}
    collapsable
    {...props}
  >
    <Typography>Hôpital Bellerive, Douala</Typography>
  </Section>
);

/**
 * Without a mode, undefined is passed on and Transition uses its own default.
 */
function Fading({ mode }: { mode?: string }) {
  // Starts shown, so the first press plays the way out. The text stays a child throughout, and
  // only the show flag changes, which leaves Transition with something to draw while it fades.
  const [isShown, setIsShown] = useState(true);
  return (
    <>
      <Button type="outline" title={isShown ? "Hide" : "Show"} onPress={() => setIsShown(!isShown)} />
      <Transition show={isShown} mode={mode} duration={400}>
        <Typography>Penicillin</Typography>
      </Transition>
    </>
  );
}

export const samples: Sample[] = [
  {
    name: "Section",
    states: {
      "extra small": () => <Block size="xs" />,
      small: () => <Block size="sm" />,
      medium: () => <Block />,
      large: () => <Block size="lg" />,
      borderless: () => <Block borderless />,
      "for signing in": () => <Block auth icon={undefined} addon={undefined} collapsable={false} />,
      // Uses Section directly, because Block puts a text inside and this state is about a section
      // without content.
      empty: () => (
        <Section
          titleText="Treatments"
          placeholder={{ text: "No treatment yet", icons: ["medication-request"], onAdd: ignore }}
        />
      ),
    },
  },
  {
    name: "Card",
    states: {
      default: () => (
        <Card title="#1" subtitleText="Penicillin" addon={<Badge value="Active" status="success" />}>
          <Typography>Rash within an hour</Typography>
        </Card>
      ),
      // Starts closed, with the city as its short content; the full address is the child.
      collapsable: () => (
        <Card title="Address" collapsable collapsed collapsedContent={<Typography>Douala</Typography>}>
          <Typography>Rue 12, Bonapriso, Douala</Typography>
        </Card>
      ),
    },
  },
  {
    name: "ItemCard",
    states: {
      complete: () => (
        <ItemCard
          date="3 May 2025"
          prepend="09:30"
          icon="calendar"
          title="Cardiology"
          subtitle="Dr Aïcha Ngono"
          addon={<Badge value="Confirmed" status="secondary" />}
          onPress={ignore}
        />
      ),
      // No date, subtitle or addon here, so that the selected look is seen with little else.
      selected: () => <ItemCard icon="calendar" title="Cardiology" selected onPress={ignore} />,
      "title alone": () => <ItemCard title="Cardiology" />,
    },
  },
  {
    name: "Transition",
    about: "Fades its content in and out.",
    states: { scale: () => <Fading />, translate: () => <Fading mode="translate" /> },
  },
  {
    name: "Placeholder",
    states: {
      small: () => <Placeholder size="sm" text="No appointment" icons={["calendar"]} onAdd={ignore} />,
      medium: () => <Placeholder text="No appointment" icons={["calendar"]} onAdd={ignore} />,
      // Differs from the other two in more than size: it sets na and has neither icons nor an add
      // handler.
      large: () => <Placeholder size="lg" na text="No appointment" />,
    },
  },
];
