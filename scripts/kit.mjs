/*
 * Builds the kit's pages if needed and serves them.
 */
import { KIT } from "./lib/buildWeb.mjs";
import { serve } from "./lib/serve.mjs";

serve(KIT);
