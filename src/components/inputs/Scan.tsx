import { useCallback, useEffect, useRef } from "react";
import { ActivityIndicator, AppState, StyleSheet } from "react-native";
import { useLatest } from "#/components/foundation/useLatest";
import { useLoaded } from "#/components/foundation/useLoaded";
import { CameraWindow } from "./CameraWindow";

/** The picture stays for a moment, so that the user sees what was read. */
const DELIVERY_DELAY = 500;

interface ScanProps {
  show: boolean;
  /** Called with false to close. */
  setShow: (show: boolean) => void;
  /** Gets the text of the one code that was read. */
  onScan: (text: string) => void;
}

/** Reads one barcode with the camera, for which the caller has the user's permission. */
export function Scan({ show, setShow, onScan }: ScanProps) {
  const read = useSingleRead(show, (text) => {
    onScan(text);
    setShow(false);
  });
  return (
    <CameraWindow id="ui-scan" show={show} onClose={() => setShow(false)}>
      <LoadedCamera onScan={read} />
    </CameraWindow>
  );
}

const loadCamera = () => import("./ScanCamera").then(({ ScanCamera }) => ScanCamera);

function LoadedCamera({ onScan }: { onScan: (text: string) => void }) {
  const ScanCamera = useLoaded(loadCamera);
  if (!ScanCamera) return <ActivityIndicator size="large" color="#fff" style={styles.loading} />;
  return <ScanCamera onScan={onScan} />;
}

/** Takes the first text, then none until the scanner opens again or the user comes back to the application. */
function useSingleRead(show: boolean, deliver: (text: string) => void) {
  const isArmed = useRef(true);
  const latestDeliver = useLatest(deliver);

  useEffect(() => {
    if (show) isArmed.current = true;
  }, [show]);

  useEffect(() => {
    const watch = AppState.addEventListener("change", (state) => {
      if (state === "active") isArmed.current = true;
    });
    return () => watch.remove();
  }, []);

  // A new identity would start a browser's camera again.
  return useCallback(
    (text: string) => {
      if (!text || !isArmed.current) return;
      isArmed.current = false;
      setTimeout(() => latestDeliver.current(text), DELIVERY_DELAY);
    },
    [latestDeliver],
  );
}

const styles = StyleSheet.create({ loading: { flex: 1 } });
