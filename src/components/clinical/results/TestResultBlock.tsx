/*
 * Lists a patient's tests as cards and shows the results of the one pressed in a full-screen
 * modal, for reading only. Pressing a card remembers its test and opens the modal. One modal
 * serves all cards, so the remembered test decides what it shows.
 */
import type { ServiceRequest } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { timeFromNow } from "#/components/cards/recordTexts";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { Modal } from "#/components/overlays/Modal";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { TestDispenseList } from "./TestDispenseList";

/**
 * The children are left out because the block fills the section itself.
 */
type TestResultBlockProps = Omit<SectionProps, "children"> & {
  /** Laboratory and imaging tests. */
  tests: readonly ServiceRequest[];
};

/** A patient's tests, each of which opens its results. */
export function TestResultBlock({ tests, ...section }: TestResultBlockProps) {
  const { t } = useTranslation();
  const agoText = useLocalized(timeFromNow);
  const labelOf = useLocalized(codeableConceptDisplay);
  // Kept apart from `isOpen`: closing changes only the flag, so the test stays in place. Before
  // the first press it is undefined, which TestDispenseList accepts.
  const [opened, setOpened] = useState<ServiceRequest>();
  const [isOpen, setIsOpen] = useState(false);

  function open(test: ServiceRequest) {
    setOpened(test);
    setIsOpen(true);
  }

  // The caller's section props come after the title and can replace it. A test without an id gets
  // its position as its key.
  return (
    <Section titleText={t("ui.test_result_block.title")} {...section}>
      {tests.length === 0 && <Placeholder bordered id="ui-testresultblock-placeholder" text="N/A" />}
      {tests.map((test, index) => (
        <ItemCard
          key={test.id ?? index}
          index={index}
          title={labelOf(test.code)}
          subtitle={agoText(test.authoredOn)}
          onPress={() => open(test)}
        />
      ))}
      <Modal fullScreen show={isOpen} setShow={setIsOpen} title={t("ui.test_result_block.title")}>
        <TestDispenseList item={opened} />
      </Modal>
    </Section>
  );
}
