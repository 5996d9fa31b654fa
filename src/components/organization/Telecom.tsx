/*
 * Lists contact points for reading, one line with a label and a value for each. Phone and fax
 * numbers pass through phoneDisplay together with the phone data of the configured country, while
 * other values are shown unchanged. The exported key helper joins an entry's fields with its
 * place, so that even two equal entries differ.
 */
import type { ContactPoint } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Facts } from "#/components/foundation/Facts";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { Text } from "#/components/foundation/Text";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { phoneDisplay } from "./phoneDisplay";

type TelecomProps = SectionProps & { telecom?: ContactPoint[] };

/** Contact points to read. */
export function Telecom({ telecom = [], id, ...rest }: TelecomProps) {
  const { t } = useTranslation();
  const { type, country } = useConfig();
  const { client } = useClient();
  // Compared in lower case so that "DE" and "de" match. Without a client or a matching country
  // home is undefined, and phoneDisplay gets no country data.
  const home = client?.countries.find(({ iso2 }) => iso2.toLowerCase() === country?.toLowerCase());

  // An entry without a value gives no line. Only a phone shows its use, in brackets after the
  // translated kind; a fax with a use shows just its kind.
  const rows = telecom.flatMap(({ system, use, value }) => {
    if (!value) return [];
    const isPhone = system === "phone";
    const name = system && t(system);
    return {
      system: isPhone && use ? `${name} (${t(use)})` : name,
      value: isPhone || system === "fax" ? phoneDisplay(value, home?.phone) : value,
    };
  });

  // The caller's props follow the defaults, so they can replace the title, border or icon chosen
  // here.
  return (
    <Section
      size="sm"
      titleText={t("ui.telecom.title")}
      {...(type === "patient" ? { borderless: true } : { icon: "mobile" })}
      placeholder={{ icons: ["mobile"], text: "no_contact_info" }}
      {...rest}
      id={id}
    >
      {telecom.length > 0 && (
        <Facts inLines id={id && `${id}-table`}>
          {rows.map(({ system, value }, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: contact points have no id, only a place
            <Text key={position} label={system} value={value} />
          ))}
        </Facts>
      )}
    </Section>
  );
}

/** Tells the contact points of one list apart. */
export const key = ({ system, use, value }: ContactPoint, position: number) =>
  [system, use, value, position].join("-");
