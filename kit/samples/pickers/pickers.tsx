import { useState } from "react";
import { View } from "react-native";
import { AddButton } from "#/components/foundation/AddButton";
import { ItemCard } from "#/components/foundation/ItemCard";
import { AddPicker } from "#/components/pickers/AddPicker";
import { DateInput, type DateInputProps } from "#/components/pickers/DateInput";
import { FilterButton } from "#/components/pickers/FilterButton";
import { Flag } from "#/components/pickers/Flag";
import { LanguageInput } from "#/components/pickers/LanguageInput";
import { Select, type SelectProps } from "#/components/pickers/Select";
import { type OptionItemProps, SelectMultiple } from "#/components/pickers/SelectMultiple";
import { SelectWrapper } from "#/components/pickers/SelectWrapper";
import type { Sample } from "../../sample";

const pause = () => new Promise((resolve) => setTimeout(resolve, 800));

const REGIONS = { CE: "Centre", LT: "Littoral", OU: "Ouest", NW: "Nord-Ouest", EN: "Extrême-Nord" };
const TESTS = {
  glu: "Glycémie",
  crea: "Créatinine",
  nfs: "Numération",
  tp: "Taux de prothrombine",
  x: "Autre",
};
const TEST_GROUPS = { glu: "Biochimie", crea: "Biochimie", nfs: "Hématologie", tp: "Hématologie" };
const THOUSAND = Object.fromEntries(
  Array.from({ length: 1000 }, (_, index) => [`c${index}`, `Médicament ${index + 1}, comprimé`]),
);
const DOCTORS = {
  a: { name: "Dr Aïcha Ngono", specialty: "Cardiology" },
  b: { name: "Dr Paul Essomba", specialty: "Paediatrics" },
  c: { name: "Dr Marie Fotso", specialty: "General medicine" },
};
type Doctor = (typeof DOCTORS)["a"];

function Region({ onChange, value: initial = "CE", ...props }: Partial<SelectProps>) {
  const [value, setValue] = useState(initial);
  return (
    <Select
      id="region"
      label="Region"
      placeholder="Choose a region"
      options={REGIONS}
      value={value}
      onChange={(code) => (onChange ? pause().then(() => setValue(code)) : setValue(code))}
      {...props}
    />
  );
}

function Growing() {
  const [options, setOptions] = useState<Record<string, string>>(REGIONS);
  const [value, setValue] = useState("");
  return (
    <Select
      bordered
      label="Region"
      placeholder="Choose a region"
      options={options}
      value={value}
      onChange={setValue}
      onAdd={({ code, display }) => pause().then(() => setOptions({ ...options, [code]: display }))}
    />
  );
}

function Regions({ initial = ["CE", "LT"] }: { initial?: string[] }) {
  const [value, setValue] = useState(initial);
  return (
    <SelectMultiple
      id="regions"
      bordered
      label="Regions"
      placeholder="Choose regions"
      hidePlaceholder={false}
      options={REGIONS}
      value={value}
      onChange={setValue}
      onAdd={pause}
    />
  );
}

const DoctorCard = ({ item, value: _code, ...card }: Partial<OptionItemProps<Doctor>>) => (
  <ItemCard {...card} title={item?.name} subtitle={item?.specialty} />
);

function Doctors() {
  const [value, setValue] = useState(["a"]);
  return (
    <SelectMultiple
      id="doctors"
      label="Doctors"
      placeholder="Choose doctors"
      options={DOCTORS}
      value={value}
      onChange={setValue}
      displayFn={({ name }) => name}
      OptionComponent={DoctorCard}
    />
  );
}

function OneDoctor({ dropdown }: { dropdown?: boolean }) {
  const [value, setValue] = useState("");
  return (
    <SelectWrapper
      id="doctor"
      placeholder="Choose a doctor"
      options={DOCTORS}
      value={value}
      onChange={setValue}
      ValueComponent={DoctorCard}
      OptionComponent={DoctorCard}
      searchable
      dropdown={dropdown}
    />
  );
}

function Day({ value: initial = "2024-03-05", ...props }: Partial<DateInputProps>) {
  const [value, setValue] = useState(initial);
  return <DateInput id="day" label="Birth date" value={value} onChange={setValue} {...props} />;
}

function OneFilter() {
  const [value, setValue] = useState("a");
  const options = {
    a: "Weight",
    b: "Height",
    c: "Pulse",
    d: "Temperature",
    e: "Glucose",
    f: "Pain",
    g: "BMI",
  };
  return <FilterButton id="vital" options={options} value={value} onChange={setValue} />;
}

function ManyFilters() {
  const [value, setValue] = useState(["unread"]);
  return (
    <FilterButton
      multiple
      all
      activeColor="secondary"
      options={{ read: "Read", unread: "Unread" }}
      value={value}
      onChange={setValue}
    />
  );
}

export const samples: Sample[] = [
  {
    name: "Select",
    about: "One of many options; typing searches labels, codes, synonyms and groups.",
    states: {
      boxed: () => <Region />,
      bordered: () => <Region bordered required />,
      normal: () => <Region normal />,
      empty: () => <Region value="" />,
      error: () => <Region bordered error="Choose a region" />,
      groups: () => <Region bordered label="Test" options={TESTS} groups={TEST_GROUPS} value="nfs" />,
      "1000 options": () => <Region bordered label="Medicine" options={THOUSAND} value="c500" />,
      "with a draft": () => <Region bordered cancelSave />,
      "adding an option": Growing,
      "inside an input": () => <Region type="clear" onChange={pause} />,
    },
  },
  {
    name: "SelectMultiple",
    about: "Several options, applied together.",
    states: { texts: () => <Regions />, empty: () => <Regions initial={[]} />, cards: Doctors },
  },
  {
    name: "SelectWrapper",
    about: "The caller's components draw the options.",
    states: { sheet: () => <OneDoctor />, dropdown: () => <OneDoctor dropdown /> },
  },
  {
    name: "DateInput",
    states: {
      boxed: () => <Day />,
      bordered: () => <Day bordered />,
      empty: () => <Day value="" />,
      "with bounds": () => <Day bordered minDate="1930-01-01" maxDate="2006-06-15" />,
    },
  },
  {
    name: "AddPicker and AddButton",
    about: "Add an entry to the list above them.",
    states: {
      "of a kind": () => (
        <AddPicker id="add" placeholder="Select a region" options={REGIONS} onChange={pause} />
      ),
      plain: () => <AddButton onPress={() => undefined} />,
    },
  },
  { name: "FilterButton", states: { single: OneFilter, multiple: ManyFilters }, wide: true },
  {
    name: "LanguageInput",
    states: {
      flag: () => (
        <View style={{ flexDirection: "row" }}>
          <LanguageInput />
        </View>
      ),
      large: () => (
        <View style={{ flexDirection: "row" }}>
          <LanguageInput size={32} />
        </View>
      ),
    },
  },
  {
    name: "Flag",
    states: {
      several: () => (
        <View style={{ flexDirection: "row", gap: 12 }}>
          {["CM", "us", "NG", "TD", "GA", "SN", "CI"].map((country) => (
            <Flag key={country} country={country} size={32} />
          ))}
        </View>
      ),
    },
  },
];
