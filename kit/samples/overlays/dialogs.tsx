import { type ReactNode, useState } from "react";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { Form } from "#/components/foundation/Form";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { Typography } from "#/components/foundation/Typography";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { Modal, type ModalProps } from "#/components/overlays/Modal";
import { UnclosableModal } from "#/components/overlays/UnclosableModal";
import { Select } from "#/components/pickers/Select";
import type { Sample } from "../../sample";

const pause = () => new Promise((resolve) => setTimeout(resolve, 800));

function Opened({ children, ...props }: Omit<ModalProps, "show" | "setShow">) {
  const [show, setShow] = useState(false);
  return (
    <>
      <Button type="outline" title="Open" onPress={() => setShow(true)} />
      <Modal title="Contact" icon="user" {...props} show={show} setShow={setShow}>
        {children ?? <Contact />}
      </Modal>
    </>
  );
}

function Contact() {
  const [name, setName] = useState("");
  return (
    <Form>
      <TextInput bordered label="Name" value={name} onChange={setName} />
      <CancelSaveDelete
        id="contact"
        onCancel={() => setName("")}
        onSave={name ? () => pause().then(() => true) : undefined}
        feedback
      />
    </Form>
  );
}

function Relationship() {
  const [value, setValue] = useState("");
  const [options, setOptions] = useState<Record<string, string>>({
    MTH: "Mother",
    FTH: "Father",
    SIB: "Sister or brother",
  });
  return (
    <Select
      id="relationship"
      bordered
      label="Relationship"
      placeholder="Choose a relationship"
      options={options}
      value={value}
      onChange={setValue}
      onAdd={({ code, display }) => setOptions({ ...options, [code]: display })}
    />
  );
}

function Nested({ depth }: { depth: number }): ReactNode {
  if (depth === 0) return <Relationship />;
  return (
    <Opened size="sm" title={depth === 1 ? "Relative" : "Family"}>
      <Nested depth={depth - 1} />
    </Opened>
  );
}

function Question() {
  const [show, setShow] = useState(false);
  return (
    <>
      <Button type="outline" color="error" title="Cancel the appointment" onPress={() => setShow(true)} />
      <CancelConfirmation title="Cancel this appointment?" show={show} setShow={setShow} onConfirm={pause} />
    </>
  );
}

function Unclosable() {
  const [show, setShow] = useState(false);
  return (
    <>
      <Button type="outline" title="Open" onPress={() => setShow(true)} />
      <UnclosableModal show={show}>
        <Card title="Your consent">
          <Typography>We keep your record so that your doctors can read it.</Typography>
          <Button
            title="Accept"
            color="secondary"
            onPress={() => setShow(false)}
            containerStyle={{ marginTop: space.lg }}
          />
        </Card>
      </UnclosableModal>
    </>
  );
}

export const samples: Sample[] = [
  {
    name: "Modal",
    states: {
      small: () => <Opened size="sm" subtitle="A person to call in an emergency" />,
      medium: () => <Opened />,
      "full screen": () => <Opened fullScreen />,
      "asks before closing": () => <Opened size="sm" cancelConfirmation />,
      "four deep": () => <Nested depth={2} />,
      "long content": () => (
        <Opened size="sm">
          <Typography>{"A long text goes on and on. ".repeat(80)}</Typography>
        </Opened>
      ),
    },
  },
  { name: "CancelConfirmation", states: { question: Question } },
  { name: "UnclosableModal", states: { consent: Unclosable } },
  {
    name: "CancelSaveDelete",
    about: "The actions of a form, or the icons beside an edited value.",
    states: {
      buttons: () => <CancelSaveDelete onCancel={() => undefined} onSave={pause} />,
      "nothing to save": () => <CancelSaveDelete onCancel={() => undefined} />,
      icons: () => (
        <CancelSaveDelete icons onCancel={() => undefined} onSave={pause} onDelete={() => undefined} />
      ),
      "with a message": () => (
        <CancelSaveDelete onCancel={() => undefined} onSave={() => pause().then(() => true)} feedback />
      ),
    },
  },
];
