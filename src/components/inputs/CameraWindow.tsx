import type { ReactNode } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { useInsetsOrZero } from "#/components/foundation/useInsetsOrZero";
import { ModalWindow } from "#/components/overlays/ModalWindow";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import { Overlay } from "./Overlay";

interface CameraWindowProps {
  id: string;
  show: boolean;
  onClose: () => void;
  /** The camera's picture; it is there only while the window is open. */
  children: ReactNode;
  /** What lies over the picture, at its lower edge. */
  controls?: ReactNode;
}

/** Fills the screen with the camera's picture and marks where to hold what it is to see. */
export function CameraWindow({ id, show, onClose, children, controls }: CameraWindowProps) {
  const { getColor } = useConfig();
  const insets = useInsetsOrZero();
  return (
    <>
      {show && <StatusBar hidden />}
      <ModalWindow show={show} onRequestClose={onClose}>
        <View
          style={[
            StyleSheet.absoluteFill,
            styles.page,
            {
              paddingTop: insets.top,
              paddingRight: insets.right,
              paddingBottom: insets.bottom,
              paddingLeft: insets.left,
            },
          ]}
        >
          <View style={styles.picture}>
            {show && children}
            <Overlay />
            <Icon
              id={`${id}-close`}
              name="close"
              size={32}
              color={getColor("white")}
              onPress={onClose}
              style={styles.close}
            />
            {controls && <View style={styles.controls}>{controls}</View>}
          </View>
        </View>
      </ModalWindow>
    </>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: "#000" },
  picture: { flex: 1, overflow: "hidden" },
  close: { position: "absolute", top: 20, right: 20 },
  controls: { position: "absolute", right: 0, bottom: 30, left: 0, alignItems: "center" },
});
