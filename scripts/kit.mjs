import { serve } from "./lib/serve.mjs";

await serve({ folder: "dist/kit", routes: "kit/routes" });
