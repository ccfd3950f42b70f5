export type SearchWidgetProps = {
  /** The widget's position on the screen, counted from 0, for analytics. */
  widgetOrderOfAppearence: number;
};
