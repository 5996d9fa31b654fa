import type { Extension } from "fhir/r4";
import type { TFunction } from "i18next";
import type { OptionsMap } from "#/fhir/display";

/** A person's passport, identity card or the like; `valueString` is "<type>:<country>:<number>". */
export type OfficialDocumentExtension = Extension & { valueString?: string };

export const officialDocumentTypes = (t: TFunction): OptionsMap => ({
  passport: t("ui.official_documents.types.passport"),
  nid: t("ui.official_documents.types.nid"),
  socialsecurity: t("ui.official_documents.types.socialsecurity"),
});

const URL_START = "officialdocument-";

export const isOfficialDocument = ({ url }: Extension) => !!url?.startsWith(URL_START);

interface DocumentDraft {
  type: string;
  /** The country's calling code. */
  country?: string;
  value?: string;
}

export function documentDraft({ valueString = "" }: OfficialDocumentExtension): DocumentDraft {
  const [type, country, ...number] = valueString.split(":");
  return { type, country, value: number.length > 0 ? number.join(":") : undefined };
}

/** Nothing while a part of the document is missing. */
export function withDocumentDraft(
  document: OfficialDocumentExtension,
  { type, country, value }: DocumentDraft,
): OfficialDocumentExtension | undefined {
  if (country === undefined || value === undefined) return undefined;
  return { ...document, valueString: [type, country, value].map((part) => part.trim()).join(":") };
}

/** Documents are told apart by their place: after a deletion two of them may have the same address. */
export const newDocument = (type: string, count: number): OfficialDocumentExtension => ({
  url: `${URL_START}${count}`,
  valueString: `${type}::`,
});
