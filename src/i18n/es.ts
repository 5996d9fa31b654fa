import { olderWordings } from "./olderWordings";

/** Every other text is shown in English. */
export const es = { ...olderWordings, unexpected_error: "Algo salió mal. Inténtalo de nuevo." };
