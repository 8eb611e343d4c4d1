import { type Row } from './data';

/**
 * How a movement of money is labelled: in the list of the paying account, and in the list of the receiving account. If
 * money is recalled, these roles are reversed.
 */
export type Kinds = [ofGiver: Row, ofTaker: Row];

type Named = [code: number, name: string];
const named = ([code, name]: Named) => ({ code, name });
const kinds = (ofGiver: Named, ofTaker: Named): Kinds => [named(ofGiver), named(ofTaker)];

/** Movements between a company's PetroChina account, its cards and its organisations. */
export const petroKinds = {
  allocation: kinds([2, '拨油'], [1, '拨油']),
  recall: kinds([3, '拨油收回'], [2, '拨油退回']),
  balance: kinds([5, '余额收回'], [4, '余额收回']),
  organisation: kinds([8, '机构充值'], [10, '充值']),
  organisationBalance: kinds([4, '机构余额收回'], [4, '企业收回余额']),
  transfer: kinds([19, '企业转出'], [20, '企业转入']),
};
/** Movements between an organisation and its cards. */
export const organisationKinds = {
  allocation: kinds([11, '拨油'], [8, '拨油']),
  recall: kinds([12, '拨油收回'], [9, '拨油退回']),
  balance: kinds([7, '余额收回'], [6, '余额收回']),
};
/** Movements between a company's Shell account and its cards. */
export const shellKinds = {
  allocation: kinds([4, '拨油'], [1, '拨油']),
  recall: kinds([5, '拨油收回'], [2, '拨油退回']),
  balance: kinds([6, '余额收回'], [3, '企业收回余额']),
  transfer: kinds([7, '企业转出'], [8, '企业转入']),
};
