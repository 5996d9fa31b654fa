import type { Observation } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Facts, Ranked } from "#/components/foundation/Facts";
import { space } from "#/components/foundation/spacing";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { shortMoment } from "#/fhir/dates";
import { type ResultReading, readObservation } from "#/fhir/observationReading";
import { observedAt } from "#/fhir/observationTime";
import { Interpretation, isNotable } from "./Interpretation";

interface ObservationResultProps {
  /** Root of the element ids. */
  id: string;
  observation: Observation;
}

/** All that was found, to read. */
export function ObservationResult({ id, observation }: ObservationResultProps) {
  const { t } = useTranslation();
  const momentOf = useLocalized(shortMoment);
  const reading = useLocalized(readObservation)(observation);
  const { status, circumstances, remarks, value, interpretation, range, parts } = reading;
  const hasOwnResult = !!(value || interpretation || range) || parts.length === 0;
  return (
    <>
      {!!status && <TextArea id={`${id}-status`} label={t("ui.observation_block.status")} value={status} />}
      {hasOwnResult && <Result id={id} label={t("ui.observation_block.value.label")} result={reading} />}
      <ObservationParts id={id} observation={observation} />
      {!!circumstances && (
        <TextArea
          id={`${id}-circumstances`}
          label={t("ui.observation_block.circumstances")}
          value={circumstances}
        />
      )}
      {!!remarks && (
        <TextArea id={`${id}-remarks`} label={t("ui.observation_block.remarks")} value={remarks} />
      )}
      <Ranked as="aside">
        <TextArea
          id={`${id}-date`}
          label={t("ui.observation_block.date")}
          value={momentOf(observedAt(observation))}
        />
      </Ranked>
    </>
  );
}

/** What was measured together, such as the values of a blood count. No card changes them. */
export function ObservationParts({ id, observation }: ObservationResultProps) {
  const { parts } = useLocalized(readObservation)(observation);
  return parts.map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing else of their own.
    <Result key={index} id={`${id}-part-${index}`} label={part.name} result={part} isPart />
  ));
}

interface ResultProps {
  id: string;
  label: string;
  result: ResultReading;
  /** Its label is to be seen: it is one of several. */
  isPart?: boolean;
}

function Result({ id, label, result, isPart = false }: ResultProps) {
  const { t } = useTranslation();
  const { value, interpretation, finding, range } = result;
  // A result such as "Positive" is its own meaning.
  const isAlerting = !interpretation && isNotable(finding);
  const isFigure = FIGURE.test(value) && value.length <= MOST_OF_A_FIGURE;
  return (
    <View style={styles.result}>
      <Facts style={[styles.facts, interpretation !== "" && styles.beside]}>
        {isAlerting && !isPart ? (
          <Interpretation code={finding} label={label} text={value} />
        ) : (
          <Ranked as={isFigure && !isPart ? "number" : undefined}>
            <TextArea id={`${id}-value`} label={label} value={value} />
          </Ranked>
        )}
        {!!range && (
          <Ranked as={isPart ? "plain" : "aside"}>
            <TextArea
              id={`${id}-range`}
              label={t("ui.observation_block.range.label")}
              // Without its label in sight it must not read as a second value.
              value={isPart ? `(${range})` : range}
            />
          </Ranked>
        )}
      </Facts>
      {!!interpretation && (
        <Interpretation
          code={finding}
          label={t("ui.observation_block.interpretation.label")}
          text={interpretation}
        />
      )}
    </View>
  );
}

/** A measured value, or a single word such as "Negative"; what was described in words is a text like others. */
const FIGURE = /^(?:[<>≤≥]?=?\s*-?\d.*|\S+)$/;
const MOST_OF_A_FIGURE = 30;

const styles = StyleSheet.create({
  // The meaning stays on the line of the value, whatever else finds no room there.
  result: { width: "100%", flexDirection: "row", alignItems: "baseline", columnGap: space.md },
  facts: { width: "auto", flexGrow: 1, flexShrink: 1, flexBasis: 0, columnGap: space.md, rowGap: space.xs },
  beside: { maxWidth: 420 },
});
