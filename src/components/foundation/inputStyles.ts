import { PixelRatio, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { type TenantConfig, useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { entryReset } from "./entryReset";
import { space } from "./spacing";
import { textColor } from "./textColor";
import { tint } from "./tint";

/** Which of the three looks of an input; `normal` wins over `bordered`, with neither the input stands in a box. */
export interface InputVariant {
  normal?: boolean;
  bordered?: boolean;
}

interface InputStyles {
  container: ViewStyle;
  label: TextStyle;
  labelRequire: TextStyle;
  error: TextStyle;
  inputContainer: ViewStyle;
  inputFocused: ViewStyle;
  input: TextStyle;
  modalOverlay: ViewStyle;
  modalContainer: ViewStyle;
  modalTitle: TextStyle;
  option: ViewStyle;
}

const FOCUS_FRAME = { borderWidth: 2, paddingHorizontal: space.sm - 2, marginHorizontal: -space.sm };

/** A frame of 0.5 as the screen draws it: whole pixels, and at least one. */
const THIN_FRAME = Math.max(1, Math.floor(PixelRatio.get() / 2)) / PixelRatio.get();

/** Between a label and the thin frame under it; a box has room of its own. */
const LABEL_GAP = space.sm;

// Each theme has one `getColor`, so all fields of a screen share one sheet per look.
const sheets = new WeakMap<TenantConfig["getColor"], Map<string, InputStyles>>();

/** The one style sheet of inputs and pickers; its identity changes only with the look, the theme or the window class. */
export function useInputStyles({
  normal = false,
  bordered = false,
  multiline = false,
}: InputVariant & { multiline?: boolean } = {}): InputStyles {
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const variant = normal ? "normal" : bordered ? "bordered" : "boxed";
  const key = [variant, multiline, isLarge].join();

  const themeSheets = sheets.get(getColor) ?? new Map<string, InputStyles>();
  const sheet = themeSheets.get(key) ?? createSheet({ variant, multiline, isLarge, getColor });
  sheets.set(getColor, themeSheets.set(key, sheet));
  return sheet;
}

interface SheetOptions {
  variant: "normal" | "bordered" | "boxed";
  multiline: boolean;
  isLarge: boolean;
  getColor: TenantConfig["getColor"];
}

function createSheet({ variant, multiline, isLarge, getColor }: SheetOptions): InputStyles {
  const ink = getColor("black", "white");
  const isBoxed = variant === "boxed";

  return StyleSheet.create<InputStyles>({
    container: isBoxed
      ? {
          borderWidth: 0.5,
          borderStyle: "solid",
          borderColor: getColor("divider"),
          borderRadius: 8,
          paddingHorizontal: space.md,
          paddingVertical: space.sm,
          backgroundColor: getColor("white", "black"),
        }
      : {},
    label:
      variant === "normal"
        ? { fontSize: 14, fontFamily: "REGULAR", marginBottom: LABEL_GAP }
        : { fontSize: 18, fontFamily: "MEDIUM", color: ink, ...(!isBoxed && { marginBottom: LABEL_GAP }) },
    labelRequire: { color: textColor({ getColor }, "warning"), fontFamily: "BOLD" },
    error: { color: textColor({ getColor }, "error"), fontSize: 16, fontFamily: "ITALIC" },
    inputContainer: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.md,
      ...(isLarge && { minWidth: 150 }),
      ...(isBoxed
        ? // The text stands below the label; the frame of the focus reaches out around it.
          { ...FOCUS_FRAME, borderColor: "transparent", borderRadius: 8 }
        : {
            paddingHorizontal: space.md,
            maxWidth: "100%",
            borderWidth: 0.5,
            borderColor: tint(getColor("divider"), "bb", "b"),
            borderRadius: 6,
            backgroundColor: getColor("background", "black"),
          }),
    },
    inputFocused: {
      borderWidth: 2,
      borderColor: getColor("warning"),
      // Neither the text nor what stands around the field moves.
      ...(!isBoxed && { marginVertical: THIN_FRAME - 2, paddingHorizontal: space.md + THIN_FRAME - 2 }),
    },
    input: {
      flex: 1,
      minWidth: 0,
      fontSize: 18,
      fontFamily: "REGULAR",
      color: ink,
      ...(multiline
        ? { paddingVertical: isBoxed ? 9 : space.md, textAlignVertical: "top" }
        : { paddingVertical: 0, height: isBoxed ? 40 : 44 }),
      ...entryReset,
    },
    modalOverlay: { flex: 1, justifyContent: "flex-end", backgroundColor: "rgba(0, 0, 0, 0.75)" },
    modalContainer: {
      height: "50%",
      minHeight: 300,
      padding: space.xl,
      gap: space.md,
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      backgroundColor: getColor("white", "background"),
    },
    modalTitle: { fontFamily: "SEMIBOLD", fontSize: 20, color: getColor("primary") },
    option: {
      borderRadius: 8,
      flexDirection: "row",
      alignItems: "center",
      minHeight: 44,
      gap: space.md,
      paddingVertical: space.md,
      paddingHorizontal: space.lg,
    },
  });
}

/** Text and arrows of the calendar's header. */
export const pickerInk = (isDarkMode: boolean) => (isDarkMode ? "#ffffff" : "#1a1a2e");
