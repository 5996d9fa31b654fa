/*
 * Samples of RadioButtonCustom with one choice and with several, each holding its selection in
 * local state as positions in `buttons`.
 */
import { useState } from "react";
import { RadioButtonCustom } from "#/components/inputs/RadioButtonCustom";
import type { Sample } from "../../sample";

function Choice() {
  const [index, setIndex] = useState(0);
  return (
    <RadioButtonCustom
      id="period"
      label="Period"
      buttons={["Day", "Week", "Month"]}
      selectedIndex={index}
      onPress={setIndex}
    />
  );
}

/**
 * Starts with positions 0 and 2, Morning and Evening, while `disabled` names position 1,
 * Afternoon, by the same counting.
 */
function Choices() {
  const [indexes, setIndexes] = useState([0, 2]);
  return (
    <RadioButtonCustom
      vertical
      selectMultiple
      buttons={["Morning", "Afternoon", "Evening"]}
      disabled={[1]}
      selectedIndexes={indexes}
      onPress={setIndexes}
    />
  );
}

export const samples: Sample[] = [
  { name: "RadioButtonCustom", states: { single: Choice, "multiple, vertical": Choices } },
];
