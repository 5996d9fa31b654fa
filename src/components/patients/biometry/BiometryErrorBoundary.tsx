/*
 * Catches errors that its children throw while rendering and shows a panel with a retry in their
 * place. React first calls `getDerivedStateFromError`, which switches the state, and then
 * `componentDidCatch`, which reports to the parent. Errors from event handlers and rejected
 * promises don't reach a boundary, so the children have to deal with those themselves.
 */
import { Component, type ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";

interface Props {
  children?: ReactNode;
  fallbackMessage?: string;
  onError?: (error: Error) => void;
}

interface State {
  hasError: boolean;
  error?: Error;
}

/** Keeps a failing camera from taking the screen around it down. */
export class BiometryErrorBoundary extends Component<Props, State> {
  state: State = { hasError: false };

  /**
   * Runs while React renders and must have no side effects, which is why `onError` is called from
   * `componentDidCatch`.
   */
  static getDerivedStateFromError(error: Error): State {
    return { hasError: true, error };
  }

  componentDidCatch(error: Error) {
    this.props.onError?.(error);
  }

  /**
   * An arrow function, so that `this` survives being passed as `onRetry`. The children are mounted
   * afresh, and if they throw again the panel comes back.
   */
  handleRetry = () => this.setState({ hasError: false, error: undefined });

  render() {
    const { hasError, error } = this.state;
    if (!hasError) return this.props.children;
    return (
      <BiometryErrorFallback
        message={this.props.fallbackMessage}
        detail={error?.message}
        onRetry={this.handleRetry}
      />
    );
  }
}

interface FallbackProps {
  message?: string;
  detail?: string;
  onRetry: () => void;
}

/**
 * A component of its own because a class can't call the `useTranslation` hook. An empty message or
 * detail falls back to the general text, just as an absent one does.
 */
function BiometryErrorFallback({ message, detail, onRetry }: FallbackProps) {
  const { t } = useTranslation();
  return (
    <View role="alert" style={styles.panel}>
      <Typography family="SEMIBOLD" align="center" style={styles.title}>
        {message || t("camera_error")}
      </Typography>
      <Typography align="center" style={styles.detail}>
        {detail || t("unexpected_error")}
      </Typography>
      <Button id="biometry-error-retry" color="secondary" title={t("retry")} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", justifyContent: "center", padding: space.xxl },
  title: { fontSize: 18, marginBottom: space.md },
  detail: { opacity: 0.7, marginBottom: space.lg },
});
