import { type ReactNode, useEffect } from "react";
import { StyleSheet } from "react-native";
import { NotLoaded } from "#/components/foundation/NotLoaded";
import { Placeholder } from "#/components/foundation/Placeholder";
import { useClient } from "#/core/ClientProvider";
import type { QueryState } from "#/core/hooks/useQuery";
import { showUnexpectedError } from "#/core/showUnexpectedError";

interface PageContentProps<Data> {
  /** Its loader lets failures through. */
  query: QueryState<Data>;
  /** Shown until the first answer. */
  skeleton: ReactNode;
  /** Says that nothing could be loaded. */
  failedText?: string;
  children: (data: NonNullable<Data>) => ReactNode;
}

/**
 * What a page read, or why there is nothing to show yet. Data that are there stay through a failed reading.
 */
export function PageContent<Data>({ query, skeleton, failedText, children }: PageContentProps<Data>) {
  const { data, error, loading, isLoaded, refetch } = query;
  const { fhirSync } = useClient();
  const hasData = data !== undefined && data !== null;
  const hasFailed = Boolean(error && fhirSync && !loading);

  useEffect(() => {
    if (hasFailed && hasData) showUnexpectedError();
  }, [hasFailed]);

  if (hasData) return children(data);
  if (hasFailed) return <NotLoaded text={failedText} onRetry={refetch} />;
  if (isLoaded && !loading) return <Placeholder size="lg" text="no_data" style={styles.filling} />;
  return skeleton;
}

const styles = StyleSheet.create({ filling: { flexGrow: 1 } });
