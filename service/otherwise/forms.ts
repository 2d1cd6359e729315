import { GraphQLBoolean, type GraphQLOutputType, type GraphQLResolveInfo, GraphQLString } from 'graphql';

interface Form {
  isOf: (owner: string, field: { name: string; type: GraphQLOutputType }) => boolean;
  tell: (value: unknown, info: GraphQLResolveInfo) => unknown;
}

/** Single values that have a second form, whichever record tells them. */
export const forms: Record<string, Form> = {
  flagsAsNumbers: {
    isOf: (_, { type }) => type === GraphQLBoolean,
    tell: Number,
  },
  remoteWorkAsText: {
    isOf: (owner, { name }) => /^from_(home|field)$/.test(name) && owner !== 'User',
    tell: String,
  },
  amountsOfPayslipsAsText: {
    isOf: (owner, { name }) => owner.startsWith('PaySlip') && name === 'amount',
    tell: (amount) => Number(amount).toFixed(2),
  },
  textsTrimmed: {
    isOf: (_, { type }) => type === GraphQLString,
    tell: (text) => String(text).trim(),
  },
  newIdsAsNumbers: {
    // All ids, since records of several types may stand in one list.
    isOf: (_, { name }) => name === 'id',
    tell: (id, { operation, parentType }) =>
      operation.operation === 'mutation' && /^(Flex)?Request(Comments)?$/.test(parentType.name)
        ? Number(id)
        : id,
  },
};
