import { Header } from "./Header";
import { Menu } from "./Menu";
import { Sidebar } from "./Sidebar";

/** What stands around a signed-in user's page. */
export const signedInParts = { Header, Menu, Sidebar };
