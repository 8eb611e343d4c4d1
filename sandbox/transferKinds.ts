import { type Row } from './data';

/**
 * The labels of a movement of money in the transaction lists of the paying and the receiving account. For a recall,
 * `allocatorKind` is the label for the account that gets its money back.
 */
export type TransferKinds = [allocatorKind: Row, recipientKind: Row];

type CodeAndName = [code: number, name: string];
const toEnumValue = ([code, name]: CodeAndName) => ({ code, name });
const createKinds = (allocatorKind: CodeAndName, recipientKind: CodeAndName): TransferKinds => [
  toEnumValue(allocatorKind),
  toEnumValue(recipientKind),
];

/** Movements between two companies' PetroChina accounts, or between an account and its cards or organisations. */
export const petroChinaTransferKinds = {
  allocation: createKinds([2, '拨油'], [1, '拨油']),
  recall: createKinds([3, '拨油收回'], [2, '拨油退回']),
  balanceRecall: createKinds([5, '余额收回'], [4, '余额收回']),
  organisationTopUp: createKinds([8, '机构充值'], [10, '充值']),
  organisationBalanceRecall: createKinds([4, '机构余额收回'], [4, '企业收回余额']),
  transfer: createKinds([19, '企业转出'], [20, '企业转入']),
};
/** Movements between an organisation and its cards. */
export const organisationTransferKinds = {
  allocation: createKinds([11, '拨油'], [8, '拨油']),
  recall: createKinds([12, '拨油收回'], [9, '拨油退回']),
  balanceRecall: createKinds([7, '余额收回'], [6, '余额收回']),
};
/** Movements between two companies' Shell accounts, or between an account and its cards. */
export const shellTransferKinds = {
  allocation: createKinds([4, '拨油'], [1, '拨油']),
  recall: createKinds([5, '拨油收回'], [2, '拨油退回']),
  balanceRecall: createKinds([6, '余额收回'], [3, '企业收回余额']),
  transfer: createKinds([7, '企业转出'], [8, '企业转入']),
};
