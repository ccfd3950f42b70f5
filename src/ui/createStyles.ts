import { StyleSheet, type ImageStyle, type TextStyle } from 'react-native';

import { styleVariables } from './styleVariables';

type Variables = typeof styleVariables;
type NamesOf<Value> = {
  [Name in keyof Variables]: Variables[Name] extends Value ? Name : never;
}[keyof Variables];

type ColourName = NamesOf<string>;
type LengthExpression = `${NamesOf<number>}${string}` | `0 - ${NamesOf<number>}`;

type AnyStyle = {
  [Key in keyof TextStyle | keyof ImageStyle]?:
    | (Key extends keyof TextStyle ? TextStyle[Key] : never)
    | (Key extends keyof ImageStyle ? ImageStyle[Key] : never)
    | ColourName
    | LengthExpression;
};

type Resolved<Value> = Value extends ColourName
  ? string
  : Value extends LengthExpression
    ? number
    : Value;

type ResolvedSheet<Sheet> = {
  [Name in keyof Sheet]: {
    -readonly [Key in keyof Sheet[Name]]: Resolved<Sheet[Name][Key]>;
  };
};

/** Rejects misspelt style names, which a generic parameter alone would accept. */
type OnlyStyleNames<Sheet> = {
  [Name in keyof Sheet]: {
    [Key in keyof Sheet[Name]]: Key extends keyof AnyStyle ? unknown : never;
  };
};

const EXPRESSION = /^(\$\w+|0)(?:\s*([*/+-])\s*(\$\w+|-?\d+(?:\.\d+)?))?$/;

const isVariable = (name: string): name is keyof Variables => name in styleVariables;

const operand = (text: string, expression: string): number => {
  const value = isVariable(text) ? styleVariables[text] : Number(text);
  if (typeof value !== 'number' || Number.isNaN(value)) {
    throw new Error(`No length in the style value "${expression}"`);
  }
  return value;
};

/** Resolves "$unit * 2", "0 - $gridGutterHalf" or "$textColorPrimary"; returns other values unchanged. */
export const resolveStyleValue = (value: unknown): unknown => {
  if (typeof value !== 'string' || !/^(\$|0 - )/.test(value)) {
    return value;
  }
  if (isVariable(value)) {
    return styleVariables[value];
  }
  const [, left, operator, right] = EXPRESSION.exec(value) ?? [];
  if (left === undefined || right === undefined) {
    throw new Error(`Unknown style value "${value}"`);
  }
  const a = operand(left, value);
  const b = operand(right, value);
  switch (operator) {
    case '*':
      return a * b;
    case '/':
      return a / b;
    case '+':
      return a + b;
    default:
      return a - b;
  }
};

/** Like `StyleSheet.create`, but values may contain style variables, which are resolved once, right here. */
export const createStyles = <const Sheet extends Record<string, AnyStyle>>(
  sheet: Sheet & OnlyStyleNames<Sheet>,
): ResolvedSheet<Sheet> => {
  const resolved = Object.fromEntries(
    Object.entries<AnyStyle>(sheet).map(([name, style]) => [
      name,
      Object.fromEntries(
        Object.entries(style).map(([key, value]) => [key, resolveStyleValue(value)]),
      ),
    ]),
  );
  return StyleSheet.create(resolved) as ResolvedSheet<Sheet>;
};

/** Spread it into a style to fill the parent. */
export const absoluteFill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

/**
 * Spread it into a style to hide a view that keeps its space. In browsers, `visibility` also keeps the
 * keyboard focus and screen readers out of the view. React Native's types lack `visibility`.
 */
export const invisible = { opacity: 0, ...({ visibility: 'hidden' } as object) } as const;
