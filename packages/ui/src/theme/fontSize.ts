import { TYPE } from './typeScale';

/** Font sizes by role; they follow the type scale. */
export const FONT_SIZE = {
  overline: TYPE.overline.fontSize,
  caption: TYPE.caption.fontSize,
  bodySmall: TYPE.bodySmall.fontSize,
  body: TYPE.body.fontSize,
  heading: TYPE.heading.fontSize,
  title: TYPE.title.fontSize,
  metric: TYPE.metric.fontSize,
  display: TYPE.display.fontSize,
} as const;
