/*
 * Samples for attachments, pictures, files, reviews and barcode scans. Files and pictures are made
 * in memory with `btoa`, so no state needs a network or a stored file. The two dialogs share a
 * pattern: the wrapper owns `show`, a button opens the dialog, `setShow` lets the dialog close
 * itself, and the result is printed beneath the button.
 */
import type { Attachment } from "fhir/r4";
import { useState } from "react";
import { View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Typography } from "#/components/foundation/Typography";
import { AttachmentBlock } from "#/components/inputs/AttachmentBlock";
import { FileInput } from "#/components/inputs/FileInput";
import { Overlay } from "#/components/inputs/Overlay";
import { Picture } from "#/components/inputs/Picture";
import { PictureInput } from "#/components/inputs/PictureInput";
import { ReviewInput } from "#/components/inputs/ReviewInput";
import { Scan } from "#/components/inputs/Scan";
import type { Sample } from "../../sample";

/**
 * FHIR wants attachment data in base64. `btoa` throws on characters beyond Latin-1, so keep the
 * contents within it. The second entry has no content type and a long title, to show both cases.
 */
const ATTACHMENTS: Attachment[] = [
  { title: "Ordonnance.txt", contentType: "text/plain", data: btoa("Paracetamol 500 mg") },
  { title: "Compte rendu de radiographie du genou gauche, mai 2025.txt", data: btoa("Normal") },
];

const SUN =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"><circle cx="5" cy="5" r="4" fill="#006D5B"/></svg>';

function Logo() {
  // A data URL lets the picture start filled; the SVG source is plain ASCII, as `btoa` requires.
  const [value, setValue] = useState(`data:image/svg+xml;base64,${btoa(SUN)}`);
  return <PictureInput id="logo" placeholder="Choose a logo" size={96} value={value} onChange={setValue} />;
}

function Rating({ fails = false }) {
  const [show, setShow] = useState(false);
  const [given, setGiven] = useState("");
  // Waits 800 ms so that the sending phase can be seen. The text is set before the throw, since
  // nothing after it would run; the throw then rejects the promise that ReviewInput gets from
  // `onSubmit`.
  const submit = async (review: object) => {
    await new Promise((resolve) => setTimeout(resolve, 800));
    setGiven(fails ? "Not sent" : JSON.stringify(review));
    if (fails) throw new Error("Not sent");
  };
  return (
    <View style={{ gap: 8 }}>
      <Button type="outline" title="Review" onPress={() => setShow(true)} />
      <Typography size="sm">{given}</Typography>
      <ReviewInput show={show} setShow={setShow} onSubmit={submit} />
    </View>
  );
}

function Scanner() {
  const [show, setShow] = useState(false);
  const [text, setText] = useState("");
  return (
    <View style={{ gap: 8 }}>
      <Button type="outline" title="Scan" onPress={() => setShow(true)} />
      <Typography size="sm">{text}</Typography>
      <Scan show={show} setShow={setShow} onScan={setText} />
    </View>
  );
}

/**
 * Hides the global `File` class within this module.
 */
function File() {
  const [value, setValue] = useState("");
  return <FileInput bordered label="File" placeholder="Its name" value={value} onChange={setValue} />;
}

export const samples: Sample[] = [
  {
    name: "AttachmentBlock",
    about: "Documents that go with a record or a request.",
    states: {
      "read-only": () => <AttachmentBlock attachments={ATTACHMENTS} />,
      editable: () => <AttachmentBlock attachments={ATTACHMENTS} editable />,
      empty: () => <AttachmentBlock />,
    },
  },
  { name: "PictureInput", states: { logo: Logo } },
  { name: "Picture", states: { empty: () => <Picture /> } },
  { name: "FileInput", states: { text: File } },
  {
    name: "ReviewInput",
    states: { "is sent": () => <Rating />, fails: () => <Rating fails /> },
  },
  { name: "Scan", about: "Reads one barcode with the camera.", states: { dialog: Scanner } },
  {
    name: "Overlay",
    states: {
      // The fixed height and hidden overflow clip whatever the overlay draws beyond this box; its
      // opening of 120 fits within the 200.
      default: () => (
        <View style={{ height: 200, overflow: "hidden", backgroundColor: "#7aa" }}>
          <Overlay innerDimension={120} />
        </View>
      ),
    },
  },
];
