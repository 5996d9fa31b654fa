/*
 * Sends the start route on to the first entry of `FAMILIES`.
 */
import { Redirect } from "expo-router";
import { FAMILIES } from "../families";

export default function KitStart() {
  return <Redirect href={{ pathname: "/[family]", params: { family: FAMILIES[0].name } }} />;
}
