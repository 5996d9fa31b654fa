/*
 * Joins the page buttons with an optional row of page sizes. Both report to the caller, which
 * holds the page and the size and passes them back as props. With a single page Pagination draws
 * nothing, while the sizes can still show.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Pagination } from "./Pagination";

/**
 * The smallest size has to stay first: ListWrapper offers the choice only when there are more rows
 * than that entry.
 */
export const ROWS_PER_PAGE = [10, 20, 50];

interface ListPagingProps {
  id: string;
  /**
   * Counted from 0, like the index given to onPage.
   */
  page: number;
  pageCount: number;
  onPage: (page: number) => void;
  rowsPerPage: number;
  /** Without it the length of a page is fixed. */
  onRowsPerPage?: (size: number) => void;
}

/** Leads through the pages of a list, and sets how long they are. */
export function ListPaging({ id, page, pageCount, onPage, rowsPerPage, onRowsPerPage }: ListPagingProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.paging}>
      <Pagination id={`${id}-pagination`} page={page} pageCount={pageCount} onChange={onPage} />
      {onRowsPerPage && (
        <View role="group" aria-label={t("rows_per_page")} style={styles.sizes}>
          <Typography size="sm">{t("rows_per_page")}</Typography>
          {ROWS_PER_PAGE.map((size) => (
            <Button
              key={size}
              id={`${id}-rowsperpage-${size}`}
              size="sm"
              color="secondary"
              type={size === rowsPerPage ? "solid" : "clear"}
              title={String(size)}
              aria-current={size === rowsPerPage || undefined}
              onPress={() => {
                // The old page may not exist at the new size: 45 rows at 10 reach page index 4,
                // but at 50 only index 0. So each choice of size also goes back to the start.
                onRowsPerPage(size);
                onPage(0);
              }}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const row = {
  flexDirection: "row",
  flexWrap: "wrap",
  alignItems: "center",
  justifyContent: "center",
  gap: space.md,
} as const;

const styles = StyleSheet.create({ paging: row, sizes: { ...row, maxWidth: "100%" } });
