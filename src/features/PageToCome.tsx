import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { Placeholder } from "#/components/foundation/Placeholder";
import { useAppTitle } from "#/components/shell/useAppTitle";

/** Stands in for a page whose feature hasn't been built yet. */
export function PageToCome({ title }: { title: string }) {
  const { t } = useTranslation();
  useAppTitle(t(title));

  return (
    <Container>
      <Placeholder text="no_data" icons={["clipboard-text"]} bordered={false} size="lg" style={{ flex: 1 }} />
    </Container>
  );
}
