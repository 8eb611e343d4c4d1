import { type Row } from './data';

/**
 * The labels of a movement of money in the transaction lists of the paying and the receiving account. For a recall,
 * `ofGiver` is the label for the account that gets its money back.
 */
export type TransferKinds = [ofGiver: Row, ofTaker: Row];

type Named = [code: number, name: string];
const named = ([code, name]: Named) => ({ code, name });
const kinds = (ofGiver: Named, ofTaker: Named): TransferKinds => [named(ofGiver), named(ofTaker)];

/** Movements between two companies' PetroChina accounts, or between an account and its cards or organisations. */
export const petroTransferKinds = {
  allocation: kinds([2, '拨油'], [1, '拨油']),
  recall: kinds([3, '拨油收回'], [2, '拨油退回']),
  balance: kinds([5, '余额收回'], [4, '余额收回']),
  organisation: kinds([8, '机构充值'], [10, '充值']),
  organisationBalance: kinds([4, '机构余额收回'], [4, '企业收回余额']),
  transfer: kinds([19, '企业转出'], [20, '企业转入']),
};
/** Movements between an organisation and its cards. */
export const organisationTransferKinds = {
  allocation: kinds([11, '拨油'], [8, '拨油']),
  recall: kinds([12, '拨油收回'], [9, '拨油退回']),
  balance: kinds([7, '余额收回'], [6, '余额收回']),
};
/** Movements between two companies' Shell accounts, or between an account and its cards. */
export const shellTransferKinds = {
  allocation: kinds([4, '拨油'], [1, '拨油']),
  recall: kinds([5, '拨油收回'], [2, '拨油退回']),
  balance: kinds([6, '余额收回'], [3, '企业收回余额']),
  transfer: kinds([7, '企业转出'], [8, '企业转入']),
};
