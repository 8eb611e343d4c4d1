import type { Party, TransportContract } from '@/business/contracts/apiTypes';
import type { Customer } from '@/business/customers';
import { areLossesIgnored, lossFieldGroups } from '@/business/freight';
import { regionFields, toRegionFields } from '@/common';
import { type AddressResult } from '@/common/address/levels';

import { type Contacts, type ContractPlace, isEmptyOrZero, type RouteEndpoint } from './contract';

const partyNames = [...'甲乙丙丁戊己庚辛壬癸'];

const createParty = (name: string): Party => ({
  contaratId: '', // sic
  createTime: '',
  id: '',
  signId: '',
  signerName: '',
  signerType: name,
  signSquare: `${name}方`,
  signType: `${name}方`,
});

export const createDefaultContract = (): TransportContract => ({
  totalWeightWay: 1,
  addressDetailsFrom: '',
  originFileId: '',
  weightTotalUnit: '',
  weightAlreadyUnit: '',
  signerList: [createParty('甲'), createParty('乙')],
});

/** Adds a party with the first unused name, such as 丙. Returns undefined if all ten names are in use. */
export function withNewParty(parties: readonly Party[]): Party[] | undefined {
  const unusedName = partyNames.find((name) => !parties.some(({ signerType }) => signerType === name));
  if (!unusedName || parties.length >= partyNames.length) return undefined;
  const { signType: _, ...party } = createParty(unusedName);
  return [...parties, { ...party, signSquare: unusedName, signerListType: unusedName }];
}

const getPlaceFieldNames = (routeEndpoint: RouteEndpoint) =>
  [
    `cityId${routeEndpoint}`,
    ...regionFields.map((field) => `${field}${routeEndpoint}` as const),
    `addressDetails${routeEndpoint}`,
    `addressDetails${routeEndpoint}Alias`,
    `lat${routeEndpoint}`,
    `lgt${routeEndpoint}`,
  ] as const;

/**
 * Groups of fields that only make sense together, such as a unit and a price. The first field of each group gives the
 * others their meaning: see `mergeChanges`.
 */
export const contractFieldGroups = [
  ['custId', 'custName', 'custType', 'ownerType', 'cargoOwnerVO'],
  getPlaceFieldNames('From'),
  getPlaceFieldNames('To'),
  ['goodsTypeId', 'goodsName'],
  ['weightTotalUnit', 'totalWeightWay', 'weightTotal'],
  ['totalWeightWay', 'weightTotal'],
  ['amountPerUnit', 'amountPer'],
  ['deductibleMode', 'deductibleNum', 'deductibleUnit', 'lossesAmount', 'lossesUnit'],
  ...lossFieldGroups,
] as const;

/** Uses the first unit for quantities and price until the user chooses another one. */
export const withDefaultUnits = (contract: TransportContract, defaultUnit = ''): TransportContract => ({
  ...contract,
  weightTotalUnit: contract.weightTotalUnit || defaultUnit,
  weightAlreadyUnit: contract.weightAlreadyUnit || defaultUnit,
  amountPerUnit: contract.amountPerUnit || defaultUnit,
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
export const withUpdatedCustomer = (contract: TransportContract, customer: Customer): TransportContract =>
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
const withRegion = (
  contract: TransportContract,
  routeEndpoint: RouteEndpoint,
  place: ContractPlace,
): TransportContract => ({
  ...contract,
  [`province${routeEndpoint}`]: place.province ?? '',
  [`provinceId${routeEndpoint}`]: place.provinceId ?? '',
  [`city${routeEndpoint}`]: place.city ?? '',
  [`cityId${routeEndpoint}`]: place.cityId ?? '',
  [`district${routeEndpoint}`]: place.district ?? '',
  [`districtId${routeEndpoint}`]: place.districtId ?? '',
  [`lat${routeEndpoint}`]: '',
  [`lgt${routeEndpoint}`]: '',
});

/** Sets a new street and clears the coordinates, because a different street is a different place. */
export const withStreet = (
  contract: TransportContract,
  routeEndpoint: RouteEndpoint,
  street = '',
): TransportContract => ({
  ...contract,
  [`addressDetails${routeEndpoint}`]: street,
  [`addressDetails${routeEndpoint}Alias`]: street,
  [`lat${routeEndpoint}`]: '',
  [`lgt${routeEndpoint}`]: '',
});

export const withPlace = (contract: TransportContract, routeEndpoint: RouteEndpoint, place: ContractPlace) =>
  withStreet(withRegion(contract, routeEndpoint, place), routeEndpoint, place.addressDetails);

/** Sets the region that the user has selected, and keeps the street that they typed. */
export const withSelectedRegion = (
  contract: TransportContract,
  routeEndpoint: RouteEndpoint,
  list: AddressResult['list'],
) => withRegion(contract, routeEndpoint, toRegionFields(list));

export const withoutPlaces = (contract: TransportContract) => withPlace(withPlace(contract, 'From', {}), 'To', {});

/** Returns an error message for the first missing field, or an empty string if the contract is complete. */
export function validateContract(contract: TransportContract) {
  if (!contract.contractName) return '请输入合同名称';
  if (!contract.custName) return '请选择客户名';
  if (!contract.provinceFrom) return '请选择装货地';
  if (!contract.provinceTo) return '请选择卸货地';
  if (!contract.goodsName) return '请选择货物';
  if (Number(contract.totalWeightWay) === 1 && !contract.weightTotal) return '请填写总货量';
  if (!contract.amountPer) return '请填写运费单价';
  if (!contract.deductibleMode) return '损耗费不能为空';
  const hasLossCharge = !areLossesIgnored(contract) && !isEmptyOrZero(contract.lossesAmount);
  return hasLossCharge && !contract.lossesUnit ? '损耗单位不能为空' : '';
}
