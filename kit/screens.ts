import type { Settings } from "./page/settings";
import type { Screen } from "./screen";

const files = require.context("./screens", true, /\.tsx$/);

/** The screens by feature, each known by the names of its folder and file. */
export const SCREENS = files.keys().map((file) => {
  const [feature, name] = file.replace(/^\.\/|\.tsx$/g, "").split("/");
  return { feature, name, ...(files(file) as { screen: Screen }).screen };
});

/** Opens the screen as one of its users. */
export const screenLink = ({ feature, name, tenants }: (typeof SCREENS)[number], settings: Settings) => ({
  pathname: "/screens/[feature]/[name]" as const,
  params: {
    ...settings,
    feature,
    name,
    tenant: tenants.find((type) => type === settings.tenant) ?? tenants[0],
  },
});
