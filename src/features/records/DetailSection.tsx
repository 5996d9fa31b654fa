/*
 * Wraps its children in a small, borderless section under a title, giving detail views the same
 * look.
 */
import type { PropsWithChildren } from "react";
import { Section } from "#/components/foundation/Section";

interface DetailSectionProps {
  id?: string;
  title: string;
}

export const DetailSection = ({ id, title, children }: PropsWithChildren<DetailSectionProps>) => (
  <Section borderless size="sm" id={id} titleText={title}>
    {children}
  </Section>
);
