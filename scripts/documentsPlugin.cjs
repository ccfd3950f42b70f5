/**
 * Turns parsed GraphQL documents into TypeScript source that builds the same documents through
 * short function calls. The plugin function at the end collects the definitions of all files and
 * writes enums, possible types, fragments and operations, in that order. Selections are written
 * recursively: `selectionCode` calls itself for nested fields and leaves names, arguments and
 * directives to `headCode`, which passes values on to `record` and `valueCode`. Syntax that has no
 * short form, such as an inline fragment, throws, so that nothing is dropped silently from a
 * request.
 */
const {
  Kind,
  isAbstractType,
  isEnumType,
  isInputObjectType,
  getNamedType,
  print,
  visit,
} = require('graphql');

const capitalise = (name) => name[0].toUpperCase() + name.slice(1);
/**
 * Turns `IN_STOCK` into `InStock`.
 */
const pascal = (value) => value.toLowerCase().split('_').map(capitalise).join('');

/**
 * Variables, strings and enum values all become strings in the generated code, so their content
 * must tell them apart: a variable starts with `$`, a string keeps its double quotes inside the
 * single ones, and an enum value stands bare. `$id`, `"new"` and `NEW` become `"$id"`, `'"new"'`
 * and `"NEW"`.
 */
function valueCode(node) {
  switch (node.kind) {
    case Kind.VARIABLE:
      return JSON.stringify(`$${node.name.value}`);
    case Kind.STRING:
      return `'"${node.value}"'`;
    case Kind.ENUM:
      return JSON.stringify(node.value);
    case Kind.INT:
    case Kind.BOOLEAN:
      return String(node.value);
    case Kind.LIST:
      return `[${node.values.map(valueCode).join(', ')}]`;
    case Kind.OBJECT:
      return record(node.fields);
    default:
      throw new Error(`No short form for the value ${print(node)}`);
  }
}
const record = (pairs) =>
  `{ ${pairs.map((pair) => `${pair.name.value}: ${valueCode(pair.value)}`).join(', ')} }`;

/**
 * A field without arguments and directives becomes a plain string, and any other an object. `big:
 * image(size: 2)` gives `{ name: "big:image", args: { size: 2 } }`.
 */
function headCode(field) {
  const name = field.alias ? `${field.alias.value}:${field.name.value}` : field.name.value;
  if (!field.arguments.length && !field.directives.length) return JSON.stringify(name);
  const args = field.arguments.length ? `, args: ${record(field.arguments)}` : '';
  const directives = field.directives.length
    ? `, directives: { ${field.directives.map((each) => `${each.name.value}: ${record(each.arguments)}`).join(', ')} }`
    : '';
  return `{ name: ${JSON.stringify(name)}${args}${directives} }`;
}

/**
 * Joins neighbouring plain fields into one string and keeps the order of the selection. `id name
 * ...Price image { url }` becomes `"id name", PriceFragmentDoc, ["image", "url"]`.
 */
function selectionCode({ selections }) {
  const parts = [];
  let plain = [];
  // Must run before any other part is added, or the plain fields collected so far would end up
  // behind it.
  const flush = () => {
    if (plain.length) parts.push(JSON.stringify(plain.join(' ')));
    plain = [];
  };
  for (const selection of selections) {
    if (selection.kind === Kind.INLINE_FRAGMENT) throw new Error('Name the fragment instead.');
    if (selection.kind === Kind.FRAGMENT_SPREAD) {
      flush();
      parts.push(`${selection.name.value}FragmentDoc`);
    } else if (selection.selectionSet) {
      flush();
      parts.push(`[${headCode(selection)}, ${selectionCode(selection.selectionSet)}]`);
    } else if (selection.arguments.length || selection.directives.length) {
      flush();
      parts.push(`[${headCode(selection)}]`);
    } else {
      // Without arguments and directives, `headCode` returns a JSON string, so parsing it gives
      // back the bare name with its alias.
      plain.push(JSON.parse(headCode(selection)));
    }
  }
  flush();
  return parts.join(', ');
}

/** Sorts fragments so that each comes after those that it uses. */
function inOrder(fragments) {
  const byName = new Map(fragments.map((fragment) => [fragment.name.value, fragment]));
  const ordered = new Set();
  // Places the fragments that this one spreads before adding the fragment itself. The set keeps
  // the first position, so a fragment that several others use appears once. Each spread fragment
  // must be among the given files, and a circle of spreads, which GraphQL forbids, would never
  // end.
  const place = (fragment) => {
    visit(fragment, { FragmentSpread: (spread) => place(byName.get(spread.name.value)) });
    ordered.add(fragment);
  };
  fragments.forEach(place);
  return [...ordered];
}

/** Enums that no field of the schema uses. They are written here because the types plugin leaves them out. */
function unusedEnums(schema) {
  const types = Object.values(schema.getTypeMap()).filter((type) => !type.name.startsWith('__'));
  const used = new Set(
    types.flatMap((type) =>
      'getFields' in type
        ? Object.values(type.getFields()).flatMap((field) => [
            getNamedType(field.type),
            ...(isInputObjectType(type) ? [] : field.args.map((arg) => getNamedType(arg.type))),
          ])
        : [],
    ),
  );
  return types.filter((type) => isEnumType(type) && !used.has(type));
}

/** The types that each union or interface can have. Apollo's cache needs them. */
function possibleTypes(schema) {
  const abstract = Object.values(schema.getTypeMap()).filter(isAbstractType);
  const entries = abstract.map(
    (type) =>
      `${type.name}: [${schema
        .getPossibleTypes(type)
        .map(({ name }) => `'${name}'`)
        .join(', ')}]`,
  );
  return entries.length ? [`export const possibleTypes = { ${entries.join(', ')} };`] : [];
}

// Fragments come before operations, because the generated constants refer to each other by name
// and must be initialised first.
module.exports.plugin = (schema, files) => {
  const definitions = files.flatMap((file) => file.document.definitions);
  const enums = unusedEnums(schema).map((type) => {
    const members = type.getValues().map(({ name }) => {
      // A name that contains small letters keeps its inner capitals: `inStock_now` becomes
      // `InStockNow`. `pascal` would lower them.
      const member = /[a-z]/.test(name) ? name.split('_').map(capitalise).join('') : pascal(name);
      return `${member}: '${name}'`;
    });
    return `export const ${type.name} = { ${members.join(', ')} } as const;`;
  });
  const fragments = inOrder(definitions.filter((each) => each.kind === Kind.FRAGMENT_DEFINITION));
  const fragmentCode = fragments.map(
    ({ name, typeCondition, selectionSet }) =>
      `export const ${name.value}FragmentDoc = fragment<${name.value}Fragment>('${name.value}', '${typeCondition.name.value}', ${selectionCode(selectionSet)});`,
  );
  const operations = definitions.filter((each) => each.kind === Kind.OPERATION_DEFINITION);
  const operationCode = operations.map(({ name, operation, variableDefinitions, selectionSet }) => {
    const stem = capitalise(name.value);
    // For a query `getHome` this gives `GetHomeQuery` and `GetHomeQueryVariables`. Nothing here
    // declares or imports these types, so the same output must contain them.
    const type = `${stem}${capitalise(operation)}`;
    const variables = variableDefinitions.map(({ variable, type: declared, defaultValue }) => {
      const text = JSON.stringify(print(declared));
      // `$first: Int = 20` becomes `first: ["Int", 20]`, and without a default `first: "Int"`.
      return `${variable.name.value}: ${defaultValue ? `[${text}, ${valueCode(defaultValue)}]` : text}`;
    });
    return `export const ${stem}Document = ${operation}<${type}, ${type}Variables>('${name.value}', { ${variables.join(', ')} }, ${selectionCode(selectionSet)});`;
  });
  // Imports only the kinds that occur, sorted so that the order of the files doesn't change the
  // output.
  const kinds = [...new Set(operations.map(({ operation }) => operation))].sort();
  return {
    prepend: [`import { fragment, ${kinds.join(', ')} } from '../documentNodes';`],
    content: [...enums, ...possibleTypes(schema), ...fragmentCode, ...operationCode].join('\n'),
  };
};
