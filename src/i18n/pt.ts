import { olderWordings } from "./olderWordings";

/** Every other text is shown in English. */
export const pt = { ...olderWordings, unexpected_error: "Algo deu errado. Tente novamente." };
