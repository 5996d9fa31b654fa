import { serve } from "./lib/serve.mjs";

await serve({ folder: "dist/web", routes: "src/routes" });
