const { isAbstractType, isEnumType, isInputObjectType, getNamedType } = require('graphql');

const capitalise = (name) => name[0].toUpperCase() + name.slice(1);
const pascal = (value) => value.toLowerCase().split('_').map(capitalise).join('');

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

module.exports.plugin = (schema) => {
  const enums = unusedEnums(schema).map((type) => {
    const members = type.getValues().map(({ name }) => {
      const member = /[a-z]/.test(name) ? name.split('_').map(capitalise).join('') : pascal(name);
      return `${member}: '${name}'`;
    });
    return `export const ${type.name} = { ${members.join(', ')} } as const;`;
  });
  return [...enums, ...possibleTypes(schema)].join('\n');
};
