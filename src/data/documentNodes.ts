import { type TypedDocumentNode } from '@apollo/client';
import {
  type ArgumentNode,
  type ConstValueNode,
  type DefinitionNode,
  type DocumentNode,
  type FieldNode,
  type FragmentDefinitionNode,
  Kind,
  type NameNode,
  OperationTypeNode,
  type SelectionNode,
  type SelectionSetNode,
  type TypeNode,
  type ValueNode,
} from 'graphql';

// The generated documents are loaded before the first render. So they use the short form below: full syntax
// trees would be ten times as large.

/** "$name" is a variable, "\"text\"" a string, and any other text an enum value. */
type Value = string | number | boolean | readonly Value[] | { readonly [field: string]: Value };
type Arguments = { readonly [name: string]: Value };
type FieldHead =
  string | { name: string; args?: Arguments; directives?: { readonly [name: string]: Arguments } };
/** Plain fields separated by spaces, a fragment, or one field with its own selection. */
type Part = string | DocumentNode | readonly [FieldHead, ...Part[]];
/** Maps a variable's name to its type, or to its type and default value. */
type Variables = { readonly [name: string]: string | readonly [type: string, preset: Value] };

const nameOf = (value: string): NameNode => ({ kind: Kind.NAME, value });

function valueOf(value: Value): ValueNode {
  if (typeof value === 'number') return { kind: Kind.INT, value: String(value) };
  if (typeof value === 'boolean') return { kind: Kind.BOOLEAN, value };
  if (typeof value === 'string') {
    if (value.startsWith('$')) return { kind: Kind.VARIABLE, name: nameOf(value.slice(1)) };
    if (value.startsWith('"')) return { kind: Kind.STRING, value: value.slice(1, -1) };
    return { kind: Kind.ENUM, value };
  }
  if (isList(value)) return { kind: Kind.LIST, values: value.map(valueOf) };
  return {
    kind: Kind.OBJECT,
    fields: Object.entries(value).map(([field, inner]) => ({
      kind: Kind.OBJECT_FIELD,
      name: nameOf(field),
      value: valueOf(inner),
    })),
  };
}

const isList = (value: Value): value is readonly Value[] => Array.isArray(value);

function typeOf(text: string): TypeNode {
  if (text.endsWith('!')) {
    const type = typeOf(text.slice(0, -1));
    return type.kind === Kind.NON_NULL_TYPE ? type : { kind: Kind.NON_NULL_TYPE, type };
  }
  if (text.startsWith('[')) return { kind: Kind.LIST_TYPE, type: typeOf(text.slice(1, -1)) };
  return { kind: Kind.NAMED_TYPE, name: nameOf(text) };
}

const argumentsOf = (args: Arguments = {}): ArgumentNode[] =>
  Object.entries(args).map(([name, value]) => ({
    kind: Kind.ARGUMENT,
    name: nameOf(name),
    value: valueOf(value),
  }));

function fieldOf(head: FieldHead, selectionSet?: SelectionSetNode): FieldNode {
  const { name, args, directives = {} } = typeof head === 'string' ? { name: head } : head;
  const [aliasOrName = '', aliased] = name.split(':');
  return {
    kind: Kind.FIELD,
    alias: aliased ? nameOf(aliasOrName) : undefined,
    name: nameOf(aliased ?? aliasOrName),
    arguments: argumentsOf(args),
    directives: Object.entries(directives).map(([directive, directiveArgs]) => ({
      kind: Kind.DIRECTIVE,
      name: nameOf(directive),
      arguments: argumentsOf(directiveArgs),
    })),
    selectionSet,
  };
}

function spreadOf({ definitions: [definition] }: DocumentNode): SelectionNode[] {
  return definition?.kind === Kind.FRAGMENT_DEFINITION
    ? [{ kind: Kind.FRAGMENT_SPREAD, name: definition.name }]
    : [];
}

function selectionOf(parts: readonly Part[], used: Set<DefinitionNode>): SelectionSetNode {
  return {
    kind: Kind.SELECTION_SET,
    selections: parts.flatMap((part): SelectionNode[] => {
      if (typeof part === 'string') return part.split(' ').map((name) => fieldOf(name));
      if ('kind' in part) {
        part.definitions.forEach((definition) => used.add(definition));
        return spreadOf(part);
      }
      const [head, ...inner] = part;
      return [fieldOf(head, inner.length > 0 ? selectionOf(inner, used) : undefined)];
    }),
  };
}

/** A document with one fragment, followed by the fragments that it uses. */
export function fragment<Data>(
  name: string,
  type: string,
  ...parts: Part[]
): TypedDocumentNode<Data> {
  const used = new Set<DefinitionNode>();
  const definition: FragmentDefinitionNode = {
    kind: Kind.FRAGMENT_DEFINITION,
    name: nameOf(name),
    typeCondition: { kind: Kind.NAMED_TYPE, name: nameOf(type) },
    selectionSet: selectionOf(parts, used),
  };
  return { kind: Kind.DOCUMENT, definitions: [definition, ...used] };
}

const operation =
  (kind: OperationTypeNode) =>
  <Data, Given extends Record<string, unknown>>(
    name: string,
    variables: Variables,
    ...parts: Part[]
  ): TypedDocumentNode<Data, Given> => {
    const used = new Set<DefinitionNode>();
    const selectionSet = selectionOf(parts, used);
    return {
      kind: Kind.DOCUMENT,
      definitions: [
        {
          kind: Kind.OPERATION_DEFINITION,
          operation: kind,
          name: nameOf(name),
          variableDefinitions: Object.entries(variables).map(([variable, declared]) => ({
            kind: Kind.VARIABLE_DEFINITION,
            variable: { kind: Kind.VARIABLE, name: nameOf(variable) },
            type: typeOf(typeof declared === 'string' ? declared : declared[0]),
            defaultValue:
              typeof declared === 'string'
                ? undefined
                : // GraphQL allows no variables in a default value.
                  (valueOf(declared[1]) as ConstValueNode),
          })),
          selectionSet,
        },
        ...used,
      ],
    };
  };

export const query = operation(OperationTypeNode.QUERY);
export const mutation = operation(OperationTypeNode.MUTATION);
