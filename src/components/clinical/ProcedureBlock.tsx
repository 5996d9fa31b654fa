/*
 * Describes procedures to the shared clinical block and renders that block with the procedure
 * codes. The block owns the list: it calls `create` when a code is picked and draws each record
 * with `ProcedureBlockItem`. The grouping part comes into play only in the compact view.
 */
import type { Procedure } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { performedStart } from "#/fhir/performedTime";
import { codedConcept } from "#/fhir/pickedCodings";
import { ClinicalBlock, type ClinicalBlockProps } from "./block/ClinicalBlock";
import type { ClinicalKind } from "./block/ClinicalKind";
import type { ListSetter } from "./block/useClinicalList";
import { withdrawnText } from "./block/withdrawn";
import { ProcedureBlockItem } from "./ProcedureBlockItem";

const PROCEDURES: ClinicalKind<Procedure> = {
  stem: "ui-procedureblock",
  title: "ui.procedure_block.title",
  Card: ProcedureBlockItem,
  adding: {
    // `count` is the length of the list before adding, so with three records the picker is
    // "ui-procedureblock-3".
    id: (count) => `ui-procedureblock-${count}`,
    placeholder: "ui.procedure_block.temp",
  },
  // Start and end get the same moment, which puts both on one day. Picking an earlier start in the
  // card therefore takes the end along.
  create: ({ codes, code, label, now, subject, encounter }) => ({
    resourceType: "Procedure",
    code: codedConcept(codes.contains, code, label),
    status: "completed",
    subject,
    encounter,
    performedPeriod: { start: now, end: now },
  }),
  grouping: {
    conceptsOf: ({ code }) => [code],
    dateOf: performedStart,
    subtitle: ({ latest }, { shortDate }) => shortDate(performedStart(latest)),
    // The text for withdrawn records wins whenever there is one; only null or undefined falls
    // through to the number of records.
    badge: ({ items }, { t }) => withdrawnText(items, t) ?? items.length,
    hasDiagnosis: true,
    icon: "health-records",
    filter: {
      label: "ui.procedure_block.filter.label",
      placeholder: "ui.procedure_block.filter.placeholder",
    },
  },
  failures: { delete: "procedure_delete_failed" },
};

type ProcedureBlockProps = ClinicalBlockProps<Procedure> & {
  procedures?: Procedure[];
  setProcedures?: ListSetter<Procedure>;
};

/** Surgeries and other clinical acts. */
export function ProcedureBlock({ procedures, setProcedures, ...block }: ProcedureBlockProps) {
  const codes = useCodeSystem("procedure-code", "procedure");
  return (
    <ClinicalBlock {...block} kind={PROCEDURES} codes={codes} items={procedures} setItems={setProcedures} />
  );
}

// Makes the single card reachable through the block, for use outside a list.
ProcedureBlock.Item = ProcedureBlockItem;
