import type { RawFeatureFlags } from '../../platform/quentaBridge/contract';
import { isRecord, toRecord } from '../logs/unknownRecord';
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
  /** For monitoring: the values as the native shell has sent them, with lists and objects as JSON text. */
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

/** Removes list entries that aren't texts, and members whose type differs from the default value's. */
function removeWrongTypes(value: unknown, usual: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => typeof entry === 'string');
  if (!isRecord(value)) return value;
  const members = Object.entries(value)
    .map(([name, member]) => ({ name, member, usual: toRecord(usual)[name] }))
    .filter((entry) => entry.usual === undefined || isOfKind(entry.member, entry.usual))
    .map((entry) => [entry.name, removeWrongTypes(entry.member, entry.usual)]);
  return Object.fromEntries(members);
}

/** Whether a value has the same type as the default. Lists and objects are different types here. */
const isOfKind = <Value>(value: unknown, usual: Value): value is Value =>
  value !== null && typeof value === typeof usual && Array.isArray(value) === Array.isArray(usual);

function takeFlag<Name extends FeatureFlagName>(
  values: Partial<FeatureFlagValues>,
  name: Name,
  raw: Scalar,
) {
  const usual: FeatureFlagValues[Name] = defaultFeatureFlags[name];
  const value = typeof usual === 'object' ? removeWrongTypes(parseJson(raw), usual) : raw;
  if (!isOfKind(value, usual)) return false;
  values[name] = value;
  return true;
}

/** Reads the flags that have the right type. All others keep their current values. */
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
