/*
 * Samples of what a screen shows while it waits, of the page container and of a screen whose
 * content fails to render. The states take no input, and the failure is produced on purpose by a
 * component that throws.
 */
import { View } from "react-native";
import { ActivityIndicator } from "#/components/foundation/ActivityIndicator";
import { AppErrorBoundary } from "#/components/foundation/AppErrorBoundary";
import { Container } from "#/components/foundation/Container";
import {
  CardSkeleton,
  SkeletonDashboard,
  SkeletonDetail,
  SkeletonList,
  SkeletonPatientList,
} from "#/components/foundation/Skeleton";
import { Typography } from "#/components/foundation/Typography";
import type { Sample } from "../../sample";

/**
 * Typed `never` because it has no way to return; TypeScript accepts such a function as a
 * component.
 */
function Failing(): never {
  throw new Error("The record could not be drawn");
}

export const samples: Sample[] = [
  {
    name: "Skeleton",
    about: "Stands in for content that is about to arrive.",
    states: {
      card: () => <CardSkeleton />,
      list: () => <SkeletonList rows={4} />,
      detail: () => <SkeletonDetail />,
    },
  },
  {
    name: "SkeletonDashboard and SkeletonPatientList",
    wide: true,
    states: { dashboard: () => <SkeletonDashboard />, patients: () => <SkeletonPatientList rows={4} /> },
  },
  { name: "ActivityIndicator", states: { spinner: () => <ActivityIndicator /> } },
  {
    name: "Container",
    states: {
      page: () => (
        <Container>
          <Typography>With the page's insets</Typography>
        </Container>
      ),
      light: () => (
        <Container light>
          <Typography>As a card</Typography>
        </Container>
      ),
    },
  },
  {
    name: "AppErrorBoundary",
    states: {
      // `Failing` has to stay an element inside the boundary. Called as a plain function here, it
      // would throw while this state is being built, before React has a boundary to catch it.
      failure: () => (
        <View style={{ height: 240 }}>
          <AppErrorBoundary>
            <Failing />
          </AppErrorBoundary>
        </View>
      ),
    },
  },
];
