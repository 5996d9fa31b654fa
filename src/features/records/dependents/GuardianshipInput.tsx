import { useLatest } from "#/components/foundation/useLatest";
import { type FacilityChoice, GuardianshipFields } from "./GuardianshipFields";
import type { GuardianshipFormState } from "./guardianshipRequest";

interface GuardianshipInputProps extends FacilityChoice {
  id: string;
  value: GuardianshipFormState;
  onChange: (value: GuardianshipFormState) => void;
  phoneNumber?: string;
  headless?: boolean;
}

/** `GuardianshipFields` as one input whose value is all that is entered in them. */
export function GuardianshipInput({ id, value, onChange, ...rest }: GuardianshipInputProps) {
  // A document arrives when its file has been read, and by then other entries may have changed.
  const latest = useLatest(value);
  const set =
    <Name extends keyof GuardianshipFormState>(name: Name) =>
    (entry: GuardianshipFormState[Name]) =>
      onChange({ ...latest.current, [name]: entry });

  const { phoneNumber, headless, facilities, facilitiesLoading } = rest;
  const { way, type, attested, documents, facility } = value;
  return (
    <GuardianshipFields
      {...{ id, phoneNumber, headless, facilities, facilitiesLoading }}
      {...{ way, type, attested, documents, facility }}
      setWay={set("way")}
      setType={set("type")}
      setAttested={set("attested")}
      setDocuments={set("documents")}
      setFacility={set("facility")}
    />
  );
}
