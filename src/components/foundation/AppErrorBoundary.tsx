import { Component, type ErrorInfo, type ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { i18n } from "#/i18n/i18n";
import { reloadNewBuild } from "#/platform/appParts";
import { Button } from "./Button";
import { space } from "./spacing";
import { Typography } from "./Typography";

interface Props {
  children?: ReactNode;
  /** A new value clears a shown failure. */
  resetKey?: unknown;
  /** In place of a whole page that tells of the failure. */
  fallback?: ReactNode;
  onError?: (error: unknown, info: ErrorInfo) => void;
}

interface State {
  hasError: boolean;
  prevResetKey?: unknown;
}

/** Says that something went wrong in place of content that can't be drawn. */
export class AppErrorBoundary extends Component<Props, State> {
  state: State = { hasError: false };

  static getDerivedStateFromError(): Partial<State> {
    return { hasError: true };
  }

  static getDerivedStateFromProps({ resetKey }: Props, { prevResetKey }: State): Partial<State> | null {
    if (resetKey === undefined || resetKey === prevResetKey) return null;
    return { hasError: false, prevResetKey: resetKey };
  }

  componentDidCatch(error: unknown, info: ErrorInfo) {
    this.props.onError?.(error, info);
    reloadNewBuild();
  }

  /** A part of the page may be missing without making it fail, which the next page needn't suffer from. */
  componentDidUpdate({ resetKey }: Props) {
    // The router writes a page's address only after it has been drawn.
    if (resetKey !== this.props.resetKey) setTimeout(reloadNewBuild);
  }

  reload = () => {
    reloadNewBuild(true);
    this.setState({ hasError: false });
  };

  render() {
    if (!this.state.hasError) return this.props.children;
    return this.props.fallback ?? <FailurePage onReload={this.reload} />;
  }
}

function FailurePage({ onReload }: { onReload: () => void }) {
  const { isDarkMode, theme } = useConfig();
  return (
    <View role="alert" style={[styles.page, isDarkMode && { backgroundColor: theme.background }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Typography role="heading" align="center" style={styles.title}>
          {i18n.t("something_went_wrong")}
        </Typography>
        <Typography align="center" style={styles.message}>
          {i18n.t("unexpected_error")}
        </Typography>
        <Button
          id="app-error-boundary-reload"
          title={i18n.t("reload")}
          onPress={onReload}
          containerStyle={styles.reload}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#fff" },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: space.xxl },
  title: { fontFamily: "BOLD", fontSize: 22, marginBottom: space.md },
  message: { fontSize: 14, lineHeight: 20, opacity: 0.6 },
  reload: { marginTop: space.xl },
});
