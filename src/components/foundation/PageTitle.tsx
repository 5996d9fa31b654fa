/*
 * Draws a page's title as its level-one heading inside a box that carries the id.
 */
import { type StyleProp, type TextStyle, View, type ViewProps } from "react-native";
import { elementId } from "./elementId";
import { Typography } from "./Typography";

type PageTitleProps = Omit<ViewProps, "children"> & {
  title: string;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * `textStyle` reaches the text, whereas `style` and the other view props go to the box.
 */
export function PageTitle({ id, title, textStyle, ...rest }: PageTitleProps) {
  return (
    <View {...elementId(id)} {...rest}>
      <Typography role="heading" aria-level={1} family="BOLD" style={textStyle}>
        {title}
      </Typography>
    </View>
  );
}
