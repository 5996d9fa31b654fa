/*
 * Shows the camera in a video element and has readQrCode look for a code in it. The effect starts
 * the reading once the element exists, and its cleanup runs when onScan changes or the component
 * goes away. A failure, or a browser that can't read codes, shows a message in place of the
 * picture.
 */
import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { readableOn } from "#/components/foundation/readable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { canReadQrCodes, readQrCode } from "#/platform/qrCamera";

interface WebScannerProps {
  /** Gets the text of the first code; another function starts the scanner again. */
  onScan: (text: string) => void;
}

/** The camera's picture in a browser, in which one QR code is read. */
export function WebScanner({ onScan }: WebScannerProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const video = useRef<HTMLVideoElement>(null);
  const [failure, setFailure] = useState<string>();
  const problem = canReadQrCodes() ? failure : t("ui.scan.unsupported");

  useEffect(() => {
    // Without support the message is drawn instead of the video, so there is no element to read
    // from.
    if (!video.current) return;
    setFailure(undefined);
    // React calls what this returns before the effect runs again and when the component goes away.
    return readQrCode(video.current, {
      onRead: onScan,
      onFailure: (error) => setFailure(error.message),
    });
  }, [onScan]);

  if (problem) {
    return (
      <View role="alert" style={styles.problem}>
        <Typography align="center" style={{ color: readableOn("#000", getColor("warning")) }}>
          {problem}
        </Typography>
      </View>
    );
  }
  return <video ref={video} muted playsInline aria-hidden style={PICTURE} />;
}

const PICTURE = { width: "100%", height: "100%", objectFit: "cover" } as const;

const styles = StyleSheet.create({
  problem: { flex: 1, alignSelf: "center", justifyContent: "center", maxWidth: 300, padding: space.xl },
});
