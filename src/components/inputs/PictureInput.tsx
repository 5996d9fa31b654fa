/*
 * Wraps a picture in a button that picks a replacement. A press asks for files, takes the first,
 * checks its type and size and hands it to the caller as a data URL. The picked file isn't kept
 * here, so the picture changes only when the caller passes a new value.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { pickFiles } from "#/platform/pickFiles";
import { Picture, type PictureProps } from "./Picture";
import { MAX_PICTURE_BYTES, PICTURE_TYPES, pictureType } from "./pictureFile";

type PictureInputProps = PictureProps & {
  /** What a press does, for those who don't see the picture. */
  placeholder?: string;
  /** Gets the picture as a data URL. */
  onChange?: (value: string) => void;
};

export function PictureInput({ placeholder, value, onChange, ...picture }: PictureInputProps) {
  const { t } = useTranslation();
  const [error, setError] = useState("");

  async function pick() {
    // Clears the last refusal, so that it doesn't stand beside a new attempt.
    setError("");
    const [file] = await pickFiles({ types: PICTURE_TYPES });
    // Nothing picked leaves the value as it is.
    if (!file) return;

    // Both checks come before the content is read, so a refused file is never turned into base64.
    const type = pictureType(file);
    if (!PICTURE_TYPES.includes(type)) return setError(t("ui.picture_input.wrong_type"));
    if ((file.size ?? 0) > MAX_PICTURE_BYTES) {
      return setError(t("ui.picture_input.too_large", { max: Math.round(MAX_PICTURE_BYTES / 1024) }));
    }
    onChange?.(`data:${type};base64,${await file.readBase64()}`);
  }

  return (
    <View style={styles.column}>
      <Pressable
        role="button"
        aria-label={placeholder}
        onPress={() => pick().catch(() => setError(t("unexpected_error")))}
      >
        <Picture {...picture} value={value} />
      </Pressable>
      {error ? (
        <Typography aria-live="polite" size="sm" color="error">
          {error}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: "flex-start", gap: space.sm } });
