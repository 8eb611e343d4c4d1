import type { Customer } from '@/business/customers';
import { lossGroups } from '@/business/freight';
import { regionFields, toRegionFields } from '@/common';
import { type AddressResult } from '@/common/address/levels';

import { type Contacts, type End, isEmpty, type Party, type Place, type TransportContract } from './contract';

const stems = [...'甲乙丙丁戊己庚辛壬癸'];

const firstParty = (stem: string): Party => ({
  contaratId: '', // sic
  createTime: '',
  id: '',
  signId: '',
  signerName: '',
  signerType: stem,
  signSquare: `${stem}方`,
  signType: `${stem}方`,
});

export const newContract = (): TransportContract => ({
  totalWeightWay: 1,
  addressDetailsFrom: '',
  originFileId: '',
  weightTotalUnit: '',
  weightAlreadyUnit: '',
  signerList: [firstParty('甲'), firstParty('乙')],
});

/** Adds a party with the first unused name, such as 丙. Returns undefined if all ten names are in use. */
export function withParty(parties: readonly Party[]): Party[] | undefined {
  const stem = stems.find((other) => !parties.some(({ signerType }) => signerType === other));
  if (!stem || parties.length >= stems.length) return undefined;
  const { signType: _, ...party } = firstParty(stem);
  return [...parties, { ...party, signSquare: stem, signerListType: stem }];
}

const placeFields = (end: End) =>
  [
    `cityId${end}`,
    ...regionFields.map((field) => `${field}${end}` as const),
    `addressDetails${end}`,
    `addressDetails${end}Alias`,
    `lat${end}`,
    `lgt${end}`,
  ] as const;

/**
 * Groups of fields that only make sense together, such as a unit and a price. The first field of each group gives the
 * others their meaning: see `mergeChanges`.
 */
export const contractGroups = [
  ['custId', 'custName', 'custType', 'ownerType', 'cargoOwnerVO'],
  placeFields('From'),
  placeFields('To'),
  ['goodsTypeId', 'goodsName'],
  ['weightTotalUnit', 'totalWeightWay', 'weightTotal'],
  ['totalWeightWay', 'weightTotal'],
  ['amountPerUnit', 'amountPer'],
  ['deductibleMode', 'deductibleNum', 'deductibleUnit', 'lossesAmount', 'lossesUnit'],
  ...lossGroups,
] as const;

/** Uses the first unit for quantities and price until the user chooses another one. */
export const withUnits = (contract: TransportContract, first = ''): TransportContract => ({
  ...contract,
  weightTotalUnit: contract.weightTotalUnit || first,
  weightAlreadyUnit: contract.weightAlreadyUnit || first,
  amountPerUnit: contract.amountPerUnit || first,
});

const contactsOf = ({ businessName, businessMobile, followerVOList }: Customer): Contacts => ({
  businessName,
  businessMobile,
  followerVOList,
});

export const withCustomer = (contract: TransportContract, customer: Customer): TransportContract => ({
  ...contract,
  custId: customer.id,
  custName: customer.name,
  ownerType: customer.ownerType,
  custType: customer.ownerType,
  cargoOwnerVO: contactsOf(customer),
});

/** Updates the name, type and contacts of the contract's customer. Ignores other customers. */
export const withContacts = (contract: TransportContract, customer: Customer): TransportContract =>
  customer.id === contract.custId
    ? {
        ...contract,
        custName: customer.name || contract.custName,
        ownerType: customer.ownerType ?? contract.ownerType,
        custType: customer.ownerType ?? contract.custType,
        cargoOwnerVO: { ...contract.cargoOwnerVO, ...contactsOf(customer) },
      }
    : contract;

/** Sets a new region and clears the coordinates, which belonged to the previous place. */
const withRegion = (contract: TransportContract, end: End, place: Place): TransportContract => ({
  ...contract,
  [`province${end}`]: place.province ?? '',
  [`provinceId${end}`]: place.provinceId ?? '',
  [`city${end}`]: place.city ?? '',
  [`cityId${end}`]: place.cityId ?? '',
  [`district${end}`]: place.district ?? '',
  [`districtId${end}`]: place.districtId ?? '',
  [`lat${end}`]: '',
  [`lgt${end}`]: '',
});

/** Sets a new street and clears the coordinates, because a different street is a different place. */
export const withDetails = (contract: TransportContract, end: End, details = ''): TransportContract => ({
  ...contract,
  [`addressDetails${end}`]: details,
  [`addressDetails${end}Alias`]: details,
  [`lat${end}`]: '',
  [`lgt${end}`]: '',
});

export const withPlace = (contract: TransportContract, end: End, place: Place) =>
  withDetails(withRegion(contract, end, place), end, place.addressDetails);

/** Sets the region that the user has picked, and keeps the street that was typed. */
export const withPicked = (contract: TransportContract, end: End, list: AddressResult['list']) =>
  withRegion(contract, end, toRegionFields(list));

export const withoutPlaces = (contract: TransportContract) => withPlace(withPlace(contract, 'From', {}), 'To', {});

/** Returns an error message for the first missing field, or an empty string if the contract is complete. */
export function missingIn(contract: TransportContract) {
  if (!contract.contractName) return '请输入合同名称';
  if (!contract.custName) return '请选择客户名';
  if (!contract.provinceFrom) return '请选择装货地';
  if (!contract.provinceTo) return '请选择卸货地';
  if (!contract.goodsName) return '请选择货物';
  if (Number(contract.totalWeightWay) === 1 && !contract.weightTotal) return '请填写总货量';
  if (!contract.amountPer) return '请填写运费单价';
  if (!contract.deductibleMode) return '损耗费不能为空';
  const hasFee = Number(contract.deductibleMode) !== 3 && !isEmpty(contract.lossesAmount);
  return hasFee && !contract.lossesUnit ? '损耗单位不能为空' : '';
}
