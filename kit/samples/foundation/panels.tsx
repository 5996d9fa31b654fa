/*
 * Samples of the analytics card, the agreement and the carousel, fed from constants built once on
 * import. The first two get their data as plain props. The carousel needs a themed background, so
 * its state is a component that reads the configuration while rendering.
 */
import type { Contract } from "fhir/r4";
import { View } from "react-native";
import { Agreement } from "#/components/foundation/Agreement";
import { AnalyticsDashboardCard } from "#/components/foundation/AnalyticsDashboardCard";
import { Carousel, type Slide } from "#/components/foundation/Carousel";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon, type IconName } from "#/icons/Icon";
import type { Sample } from "../../sample";

/**
 * Shared by both Agreement states. The open-ended one spreads it into a new object and replaces
 * `applies` whole, so the end date is gone and not merged back in; its explicit `status:
 * undefined` likewise overrides "executed".
 */
const AGREEMENT: Contract = {
  resourceType: "Contract",
  id: "agreement",
  status: "executed",
  identifier: [{ value: "C-2025-0042" }],
  subject: [
    {
      identifier: { value: "HBD" },
      display: "Hôpital Bellerive",
      extension: [{ url: "address", valueString: "Boulevard de la Liberté, Douala" }],
    },
  ],
  applies: { start: "2025-01-01", end: "2025-12-31" },
};

/**
 * The icon is white and needs a coloured surface behind it, which `Slides` provides.
 */
const slide = (id: string, icon: IconName, title: string, description: string): Slide => ({
  id,
  icon: <Icon name={icon} size={72} color="#fff" />,
  title,
  description,
});

/**
 * Kept outside the component so that the carousel receives the same array on each render.
 */
const SLIDES = [
  slide("book", "calendar", "Book", "Find a doctor and choose a time"),
  slide("read", "hospital", "Read", "Your record, also without a connection"),
  slide("share", "user", "Share", "Let your doctor see what matters"),
  slide("follow", "clock", "Follow", "Know where each bill stands"),
];

/**
 * Calls a hook, so it must run within a React render.
 */
function Slides() {
  const { getColor } = useConfig();
  return (
    <View style={{ height: 400, backgroundColor: getColor("secondary") }}>
      <Carousel id="carousel" data={SLIDES} speed={3000} />
    </View>
  );
}

export const samples: Sample[] = [
  {
    name: "AnalyticsDashboardCard",
    states: {
      rising: () => <AnalyticsDashboardCard title="Consultations" value={482} diff={12.4} icon="calendar" />,
      falling: () => (
        <AnalyticsDashboardCard title="Waiting" value="14 min" diff={-2.5} icon="clock" color="secondary" />
      ),
    },
  },
  {
    name: "Agreement",
    states: {
      complete: () => <Agreement item={AGREEMENT} />,
      "open end": () => (
        <Agreement item={{ ...AGREEMENT, status: undefined, applies: { start: "2025-01-01" } }} />
      ),
    },
  },
  { name: "Carousel", wide: true, states: { slides: Slides } },
];
