import { type PropsWithChildren, type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { concealed } from "#/components/foundation/concealed";
import { useConfig } from "#/core/hooks/useConfig";
import { ArePagesConcealed } from "./concealment";
import { ModalWindow } from "./ModalWindow";

interface CoveredProps {
  isCovered: boolean;
  /** What lies over the pages. */
  cover: ReactNode;
  /** The cover's accessible name. */
  label: string;
}

/** Pages that stay as they are under a cover, with all that was typed in them and in their dialogs. */
export function Covered({ isCovered, cover, label, children }: PropsWithChildren<CoveredProps>) {
  const { getColor } = useConfig();
  const isCoveredAround = useContext(ArePagesConcealed);
  return (
    <>
      <ArePagesConcealed value={isCoveredAround || isCovered}>
        <View style={[styles.pages, isCovered && concealed]}>{children}</View>
        {/* A phone can't make transparent what has no box of its own. */}
        {isCovered && <View style={[styles.curtain, { backgroundColor: getColor("background") }]} />}
      </ArePagesConcealed>
      {/* Dialogs are windows of their own, so only another window lies over them. */}
      <ModalWindow show={isCovered} label={label}>
        {cover}
      </ModalWindow>
    </>
  );
}

const styles = StyleSheet.create({
  pages: { display: "contents" },
  curtain: { ...StyleSheet.absoluteFill, zIndex: 1, elevation: 9 },
});
