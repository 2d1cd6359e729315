import {
  Align,
  BoxSizing,
  Direction,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import type { Props } from './views';

type Setter = (node: Node, value: unknown) => void;
type Share = `${number}%`;

const isShare = (value: unknown): value is Share => typeof value === 'string' && value.endsWith('%');

const number = (value: unknown) => (typeof value === 'number' ? value : undefined);
const length = (value: unknown) => (isShare(value) ? value : number(value));
const lengthOrAuto = (value: unknown) => (value === 'auto' ? value : length(value));

/** A style whose values are words. */
const word =
  <Value>(values: Record<string, Value>, set: (node: Node, value: Value) => void): Setter =>
  (node, name) => {
    const value = values[String(name)];
    if (value !== undefined) set(node, value);
  };

const justifications = {
  'flex-start': Justify.FlexStart,
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};

const alignments = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};

const directions = {
  column: FlexDirection.Column,
  'column-reverse': FlexDirection.ColumnReverse,
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
};

const setters: Record<string, Setter> = {
  direction: word({ inherit: Direction.Inherit, ltr: Direction.LTR, rtl: Direction.RTL }, (node, value) =>
    node.setDirection(value),
  ),
  flexDirection: word(directions, (node, value) => node.setFlexDirection(value)),
  justifyContent: word(justifications, (node, value) => node.setJustifyContent(value)),
  alignItems: word(alignments, (node, value) => node.setAlignItems(value)),
  alignSelf: word(alignments, (node, value) => node.setAlignSelf(value)),
  alignContent: word(alignments, (node, value) => node.setAlignContent(value)),
  flexWrap: word({ nowrap: Wrap.NoWrap, wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse }, (node, value) =>
    node.setFlexWrap(value),
  ),
  position: word(
    { static: PositionType.Static, relative: PositionType.Relative, absolute: PositionType.Absolute },
    (node, value) => node.setPositionType(value),
  ),
  display: word({ flex: Display.Flex, none: Display.None, contents: Display.Contents }, (node, value) =>
    node.setDisplay(value),
  ),
  overflow: word(
    { visible: Overflow.Visible, hidden: Overflow.Hidden, scroll: Overflow.Scroll },
    (node, value) => node.setOverflow(value),
  ),
  boxSizing: word({ 'border-box': BoxSizing.BorderBox, 'content-box': BoxSizing.ContentBox }, (node, value) =>
    node.setBoxSizing(value),
  ),
  flex: (node, value) => node.setFlex(number(value)),
  flexGrow: (node, value) => node.setFlexGrow(number(value)),
  flexShrink: (node, value) => node.setFlexShrink(number(value)),
  flexBasis: (node, value) => node.setFlexBasis(lengthOrAuto(value)),
  width: (node, value) => node.setWidth(lengthOrAuto(value)),
  height: (node, value) => node.setHeight(lengthOrAuto(value)),
  minWidth: (node, value) => node.setMinWidth(length(value)),
  minHeight: (node, value) => node.setMinHeight(length(value)),
  maxWidth: (node, value) => node.setMaxWidth(length(value)),
  maxHeight: (node, value) => node.setMaxHeight(length(value)),
  aspectRatio: (node, value) => node.setAspectRatio(Number(value)),
  gap: (node, value) => node.setGap(Gutter.All, length(value)),
  rowGap: (node, value) => node.setGap(Gutter.Row, length(value)),
  columnGap: (node, value) => node.setGap(Gutter.Column, length(value)),
  inset: (node, value) => node.setPosition(Edge.All, length(value)),
};

/** Names of margins, paddings, borders and insets end in one of these. */
const edges = {
  '': Edge.All,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Inline: Edge.Horizontal,
  Block: Edge.Vertical,
  InlineStart: Edge.Start,
  InlineEnd: Edge.End,
  BlockStart: Edge.Top,
  BlockEnd: Edge.Bottom,
};
for (const [side, edge] of Object.entries(edges)) {
  setters[`margin${side}`] = (node, value) => node.setMargin(edge, lengthOrAuto(value));
  setters[`padding${side}`] = (node, value) => node.setPadding(edge, length(value));
  setters[`border${side}Width`] = (node, value) => node.setBorder(edge, number(value));
  if (side) setters[`inset${side}`] = (node, value) => node.setPosition(edge, length(value));
}
for (const side of ['Left', 'Right', 'Top', 'Bottom', 'Start', 'End'] as const) {
  setters[side.toLowerCase()] = (node, value) => node.setPosition(edges[side], length(value));
}

/** Gives a node of the layout what the application says about its view. */
export function applyStyles(node: Node, props: Props) {
  for (const [name, value] of Object.entries(props)) setters[name]?.(node, value);
}
