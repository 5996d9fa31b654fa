/*
 * Serves the browser application that APP names, and nothing else.
 */
import { APP } from "./lib/buildWeb.mjs";
import { serve } from "./lib/serve.mjs";

serve(APP);
