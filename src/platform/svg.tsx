/*
 * Passes the library's drawing elements on unchanged but typed by their props alone, so that plain
 * function components fit the same types in the browser's half.
 */
import type { ComponentType } from "react";
import * as library from "react-native-svg";

export const Svg: ComponentType<library.SvgProps> = library.Svg;
export const Path: ComponentType<library.PathProps> = library.Path;
export const Circle: ComponentType<library.CircleProps> = library.Circle;
