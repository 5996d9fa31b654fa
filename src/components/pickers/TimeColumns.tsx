import dayjs from "dayjs";
import { useEffect, useId, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { KeyCatcher } from "./KeyCatcher";
import { focusList, listboxProps, optionProps } from "./listboxProps";

interface TimeColumnsProps {
  date: Date;
  /** Gets the same day at the chosen time. */
  setDate: (date: Date) => void;
  /** A minute was pressed, or Enter: the time is complete. */
  onDone?: () => void;
}

/** Hours and minutes beside each other. */
export function TimeColumns({ date, setDate, onDone }: TimeColumnsProps) {
  const { t } = useTranslation();
  const time = dayjs(date).startOf("minute");
  return (
    <View style={styles.columns}>
      <TimeColumn
        label={t("ui.date_picker.hours")}
        count={24}
        chosen={time.hour()}
        onChoose={(hour) => setDate(time.hour(hour).toDate())}
        onEnter={onDone}
      />
      <Typography size="xl" aria-hidden>
        :
      </Typography>
      <TimeColumn
        label={t("ui.date_picker.minutes")}
        count={60}
        chosen={time.minute()}
        onChoose={(minute) => setDate(time.minute(minute).toDate())}
        onPress={onDone}
        onEnter={onDone}
      />
    </View>
  );
}

interface TimeColumnProps {
  label: string;
  count: number;
  chosen: number;
  onChoose: (value: number) => void;
  onPress?: () => void;
  onEnter?: () => void;
}

const ROW_HEIGHT = 44;
const SHOWN_ROWS = 4;

function TimeColumn({ label, count, chosen, onChoose, onPress, onEnter }: TimeColumnProps) {
  const { theme } = useConfig();
  const listId = useId();
  const list = useRef<ScrollView>(null);
  const values = Array.from({ length: count }, (_, value) => value);

  const reveal = () =>
    list.current?.scrollTo({ y: (chosen - (SHOWN_ROWS - 1) / 2) * ROW_HEIGHT, animated: false });
  useEffect(reveal, [chosen]);
  useEffect(() => focusList(listId), [listId]);

  function handleKey(key: string) {
    const step = { ArrowDown: 1, ArrowUp: count - 1 }[key];
    if (step) onChoose((chosen + step) % count);
    else if (key === "Enter") onEnter?.();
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
              onChoose(value);
              onPress?.();
            }}
            style={[styles.row, value === chosen && { backgroundColor: theme.secondary }]}
          >
            <Typography
              family={value === chosen ? "SEMIBOLD" : "REGULAR"}
              style={value === chosen && { color: theme.white }}
            >
              {String(value).padStart(2, "0")}
            </Typography>
          </Pressable>
        ))}
      </ScrollView>
    </KeyCatcher>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: space.md },
  column: {
    flexGrow: 0,
    width: 88,
    height: ROW_HEIGHT * SHOWN_ROWS,
    borderWidth: 0.5,
    borderRadius: 8,
  },
  row: { height: ROW_HEIGHT, alignItems: "center", justifyContent: "center", borderRadius: 8 },
});
