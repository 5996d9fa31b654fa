import { useState } from "react";
import type { FormMessage } from "#/fhir/validation";

/** The outcome that a form shows; each call keeps its own. */
export function useMessage() {
  const [message, setMessage] = useState<FormMessage>();
  return { message, setMessage };
}
