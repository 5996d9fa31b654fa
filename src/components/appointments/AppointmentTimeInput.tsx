/*
 * Draws four one-character boxes with a colon after the second, and moves the focus on as they are
 * filled. The digits live in local state, and the refs to the boxes serve only to pass the focus
 * along.
 */
import { Fragment, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, TextInput, View } from "react-native";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";

/**
 * Index of the last box; typing there moves the focus nowhere.
 */
const LAST = 3;

/** Four boxes for the digits of a time, which it keeps to itself. */
export function AppointmentTimeInput() {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const boxes = useRef<(TextInput | null)[]>([]);
  const [digits, setDigits] = useState(["", "", "", ""]);
  const ink = getColor("black", "white");

  // Replaces one digit and focuses the next box. Typing 0, 9, 3, 0 from the first box on gives 09
  // : 30. Clearing a box passes an empty text, which leaves the focus where it is.
  function type(place: number, digit: string) {
    setDigits(digits.map((other, index) => (index === place ? digit : other)));
    if (digit && place < LAST) boxes.current[place + 1]?.focus();
  }

  return (
    <View style={styles.row}>
      {digits.map((digit, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
        <Fragment key={place}>
          {place === 2 && <Typography> : </Typography>}
          <TextInput
            ref={(box) => {
              // The braces keep the assignment from being returned, as React may take a ref
              // callback's return value for a cleanup.
              boxes.current[place] = box;
            }}
            aria-label={t(place < 2 ? "ui.date_picker.hours" : "ui.date_picker.minutes")}
            inputMode="numeric"
            maxLength={1}
            value={digit}
            onChangeText={(text) => type(place, text)}
            style={[styles.box, { width: isLarge ? 20 : 10, color: ink, borderColor: ink }]}
          />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  box: { borderBottomWidth: 1, textAlign: "center", padding: 0 },
});
