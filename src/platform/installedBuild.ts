/*
 * Gathers once, on import, what describes the installed application; `is64Bit` stays undefined
 * where the device names no architectures.
 */
import { applicationId } from "expo-application";
import Constants from "expo-constants";
import { supportedCpuArchitectures } from "expo-device";

export const installedBuild = {
  package: applicationId ?? "",
  buildId: String(Constants.expoConfig?.extra?.buildId ?? ""),
  is64Bit: supportedCpuArchitectures?.some((architecture) => architecture.includes("64")),
};
