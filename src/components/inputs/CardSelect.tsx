/*
 * Lets the user pick one record, and uses the same card component for the chosen value and for the
 * options. When editable, SelectWrapper does the choosing inside a form frame, and its focus is
 * passed up through local state so that the frame can show it. When not editable, the card is
 * shown by itself, framed only among inputs and merely captioned elsewhere.
 */
import { type ReactNode, useContext, useState } from "react";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Captioned } from "#/components/foundation/Captioned";
import { FormInputWrapper, type FormInputWrapperProps } from "#/components/foundation/FormInputWrapper";
import { Placeholder } from "#/components/foundation/Placeholder";
import { ReadingContext } from "#/components/foundation/reading";
import { SelectWrapper, type SelectWrapperProps } from "#/components/pickers/SelectWrapper";
import { ownEntry } from "#/fhir/ownEntry";

/**
 * These go to the form frame and not to the picker; the captioned form uses just the label.
 */
type FrameProps = Pick<
  FormInputWrapperProps,
  | "label"
  | "required"
  | "error"
  | "touched"
  | "normal"
  | "bordered"
  | "borderless"
  | "inputContainerStyle"
  | "prepend"
  | "append"
>;

/**
 * The omitted props are filled in here: both components from CardComponent, the focus setter from
 * local state.
 */
export type CardSelectProps<Item> = FrameProps &
  Omit<SelectWrapperProps<Item>, "ValueComponent" | "OptionComponent" | "setHasFocus"> & {
    /**
     * Has to cope without value and item, since the loading state draws it with neither.
     */
    CardComponent: (props: ResourceCardProps<Item>) => ReactNode;
    /** Off, it only shows the chosen card. */
    editable?: boolean;
    /** Without a choice so far, because it is still being read. */
    loading?: boolean;
  };

/** Chooses one record, shown as its card. */
export function CardSelect<Item>({
  CardComponent,
  editable = true,
  loading = false,
  id,
  label,
  required,
  error,
  touched,
  normal,
  bordered,
  borderless,
  inputContainerStyle,
  prepend,
  append,
  style,
  optionStyle,
  ...picker
}: CardSelectProps<Item>) {
  const [hasFocus, setHasFocus] = useState(false);
  // Read without being taken out of picker, because SelectWrapper needs both as well.
  const { options, value } = picker;
  const isAmongInputs = useContext(ReadingContext) === "inputs";
  const cardId = id && `ui-cardselect-${id}`;
  // A value wins over loading, so a known choice stays visible during a reload. Without a value,
  // loading gives a card with no record, and otherwise the placeholder appears.
  const read = value ? (
    <CardComponent id={cardId} index={0} value={value} item={ownEntry(options, value)} style={style} />
  ) : loading ? (
    <CardComponent id={cardId} index={0} style={style} />
  ) : (
    <Placeholder text="no_data" />
  );
  // Outside a group of inputs the frame is dropped, and error, required and the other frame props
  // with it.
  if (!editable && !isAmongInputs) return <Captioned label={label}>{read}</Captioned>;
  return (
    <FormInputWrapper
      id={id}
      label={label}
      required={required}
      error={error}
      touched={touched}
      normal={normal}
      bordered={bordered}
      borderless={borderless}
      inputContainerStyle={inputContainerStyle}
      prepend={prepend}
      append={append}
      input={false}
      hasFocus={hasFocus}
      style={style}
    >
      {editable ? (
        <SelectWrapper
          aria-label={label}
          {...picker}
          id={id}
          ValueComponent={CardComponent}
          OptionComponent={CardComponent}
          optionStyle={[{ width: "100%" }, optionStyle]}
          setHasFocus={setHasFocus}
        />
      ) : (
        read
      )}
    </FormInputWrapper>
  );
}
