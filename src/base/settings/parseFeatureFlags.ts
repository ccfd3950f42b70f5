import type { RawFeatureFlags } from '../../platform/quentaBridge/contract';
import { isFields, toFields } from '../logs/fields';
import {
  defaultFeatureFlags,
  featureFlagNames,
  toBridgeName,
  type FeatureFlagName,
  type FeatureFlagValues,
} from './featureFlagTable';

type Scalar = string | number | boolean;

type FlagDelivery = {
  values: Partial<FeatureFlagValues>;
  /** What monitoring receives: the values as the bridge sent them, structured ones as their text. */
  evaluations: { name: FeatureFlagName; value: Scalar }[];
};

const isScalar = (value: unknown): value is Scalar =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean';

function parseJson(text: unknown): unknown {
  if (typeof text !== 'string') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/**
 * What is of another kind than in the default is left out, so that a reader finds it missing at worst. All
 * lists are lists of texts.
 */
function leaveOutMisfits(value: unknown, usual: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => typeof entry === 'string');
  if (!isFields(value)) return value;
  const members = Object.entries(value)
    .map(([name, member]) => ({ name, member, usual: toFields(usual)[name] }))
    .filter((entry) => entry.usual === undefined || isOfKind(entry.member, entry.usual))
    .map((entry) => [entry.name, leaveOutMisfits(entry.member, entry.usual)]);
  return Object.fromEntries(members);
}

/** A default decides its flag's kind: a boolean, a number, a text, a list or a record. */
const isOfKind = <Value>(value: unknown, usual: Value): value is Value =>
  value !== null && typeof value === typeof usual && Array.isArray(value) === Array.isArray(usual);

function takeFlag<Name extends FeatureFlagName>(
  values: Partial<FeatureFlagValues>,
  name: Name,
  raw: Scalar,
) {
  const usual: FeatureFlagValues[Name] = defaultFeatureFlags[name];
  const value = typeof usual === 'object' ? leaveOutMisfits(parseJson(raw), usual) : raw;
  if (!isOfKind(value, usual)) return false;
  values[name] = value;
  return true;
}

/** Takes from a delivery what fits; every other flag stays as it was. */
export function parseFeatureFlags(raw: RawFeatureFlags): FlagDelivery {
  const delivery: FlagDelivery = { values: {}, evaluations: [] };
  featureFlagNames.forEach((name) => {
    const value = raw[toBridgeName(name)];
    if (isScalar(value) && takeFlag(delivery.values, name, value)) {
      delivery.evaluations.push({ name, value });
    }
  });
  return delivery;
}
