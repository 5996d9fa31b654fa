/*
 * Draws a scrolling column of numbers in which one is chosen by press, arrow key or typed digits.
 * The column doesn't hold the choice: it reports a value through onChoose and moves when the
 * parent passes it back as chosen. That new place scrolls the row into the middle. Only the digits
 * typed so far are kept here.
 */
import { useEffect, useId, useRef } from "react";
import { Pressable, ScrollView, StyleSheet } from "react-native";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { KeyCatcher } from "./KeyCatcher";
import { focusList, listboxProps, optionProps } from "./listboxProps";

interface TimeColumnProps {
  label: string;
  values: readonly number[];
  /** By default with two digits. */
  textOf?: (value: number) => string;
  chosen: number;
  /** A value was pressed, or an arrow key has led to it. */
  onChoose: (value: number) => void;
  onPress?: (value: number) => void;
  onEnter?: () => void;
}

/**
 * The scroll offset is computed from this height, so the rows must really be drawn with it.
 */
const ROW_HEIGHT = 44;
const SHOWN_ROWS = 4;

/**
 * Counts from zero: countTo(3) gives 0, 1, 2.
 */
export const countTo = (count: number) => Array.from({ length: count }, (_, value) => value);

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** Hours, minutes or halves of the day below each other. */
export function TimeColumn({
  label,
  values,
  textOf = twoDigits,
  chosen,
  onChoose,
  onPress,
  onEnter,
}: TimeColumnProps) {
  const { theme } = useConfig();
  const listId = useId();
  const list = useRef<ScrollView>(null);
  // A ref, since a typed digit by itself changes nothing that is drawn.
  const typed = useRef("");
  const place = values.indexOf(chosen);

  // Centres the chosen row: place 10 scrolls to (10 - 1.5) * 44 = 374, so the row starts at 66 and
  // its middle lies at 88, half of the column's 176. It also runs when the content changes its
  // size, because rows not yet laid out can't be scrolled to.
  const reveal = () =>
    list.current?.scrollTo({ y: (place - (SHOWN_ROWS - 1) / 2) * ROW_HEIGHT, animated: false });
  useEffect(reveal, [place]);
  // Does nothing on a phone. In a browser the list takes the focus unless something in its dialog
  // already has it.
  useEffect(() => focusList(listId), [listId]);

  /** "1" and "7" lead to 17, as one types a time. */
  function chooseTyped(digit: string) {
    // After "1" and "7" a "5" would make three digits and so starts anew. Among hours, "2" and "7"
    // give 7, because 27 isn't offered.
    const both = typed.current + digit;
    typed.current = both.length === 2 && values.includes(Number(both)) ? both : digit;
    if (values.includes(Number(typed.current))) onChoose(Number(typed.current));
    return true;
  }

  function handleKey(key: string) {
    if (/^\d$/.test(key)) return chooseTyped(key);
    // Going up adds one less than the length, which the remainder turns into one step back without
    // a negative index: from place 0 of 24, (0 + 23) % 24 is 23.
    const step = { ArrowDown: 1, ArrowUp: values.length - 1 }[key];
    if (step) onChoose(values[(place + step) % values.length]);
    else if (key === "Enter") onEnter?.();
    // Tells the key catcher whether the key was used; Enter counts as used even without onEnter.
    return !!step || key === "Enter";
  }

  return (
    <KeyCatcher onKey={handleKey}>
      <ScrollView
        {...listboxProps({ listId, activeId: `${listId}-${chosen}` })}
        aria-label={label}
        ref={list}
        onContentSizeChange={reveal}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        style={[styles.column, { borderColor: theme.divider }]}
      >
        {values.map((value) => (
          <Pressable
            {...optionProps}
            key={value}
            id={`${listId}-${value}`}
            aria-selected={value === chosen}
            onPress={() => {
              // The value is reported first, so that an onPress that ends the input finds it
              // already set.
              onChoose(value);
              onPress?.(value);
            }}
            style={[styles.row, value === chosen && { backgroundColor: theme.secondary }]}
          >
            <Typography
              family={value === chosen ? "SEMIBOLD" : "REGULAR"}
              style={value === chosen && { color: theme.white }}
            >
              {textOf(value)}
            </Typography>
          </Pressable>
        ))}
      </ScrollView>
    </KeyCatcher>
  );
}

const styles = StyleSheet.create({
  column: {
    flexGrow: 0,
    width: 88,
    height: ROW_HEIGHT * SHOWN_ROWS,
    borderWidth: 0.5,
    borderRadius: 8,
  },
  row: { height: ROW_HEIGHT, alignItems: "center", justifyContent: "center", borderRadius: 8 },
});
