import dayjs from 'dayjs';

import { type Amount, codeOf } from '@/app/utils';
import type { AddressKind } from '@/business/freight';
import { type StoredSource, vehicleLimitCodes } from '@/business/source';

import type { SourceToSave } from './apiTypes';
import { assignQuotas, createCarrier } from './carriers';
import { type Carrier, createBlankAddress, createSourceForm, type SourceForm } from './sourceForm';

export const unpublishedStatus = 0;
const isNonZero = (value?: Amount) => Boolean(Number(value));
const formatDay = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD') : '');

/** Returns the form for editing or copying a source. */
export function toSourceForm(source: StoredSource): SourceForm {
  const form = createSourceForm(source.sourceType);
  const status = codeOf(source.status);
  const placesOf = (kind: AddressKind) => {
    const places = (source.orderSourceAddressRespons ?? []).filter(({ type }) => Number(type) === kind);
    return places.length ? places : [createBlankAddress(kind)];
  };
  // Drop the loading days of a published source, because they may be in the past.
  const days =
    status === unpublishedStatus ? [formatDay(source.orderStartTime), formatDay(source.orderEndTime)] : ['', ''];
  const sourceFields = Object.fromEntries(
    Object.keys(form).flatMap((key) => {
      const value = source[key as keyof StoredSource];
      return value === undefined || value === null ? [] : [[key, value]];
    }),
  );
  return {
    ...form,
    ...sourceFields,
    installAddressList: placesOf(1),
    offAddressList: placesOf(2),
    curVersionCode: source.publishType === 2,
    isOpenElectronicFence: source.isOpenElectronicFence === 1,
    orderStartTime: days[0],
    orderEndTime: days[1],
    servicefeePayer: source.servicefeePayer?.code ?? 0,
    isTax: source.isTax?.code ?? 0,
    needReceipt: source.needReceipt?.code ?? 0,
    isWeighing: source.isWeighing?.code ?? 0,
    // A row without a company means all companies. It is left out, because the form lists only specific carriers.
    carNums: (source.carNums ?? []).flatMap((row) =>
      row.enterpriseId
        ? [
            {
              ...row,
              assignType: row.assignType?.code ?? vehicleLimitCodes.unlimited,
              cars: (row.cars ?? []).map(({ carNo }) => carNo),
            },
          ]
        : [],
    ),
    selectCustomerMap: source.custId ? { id: source.custId, name: source.custName ?? '' } : undefined,
    selectContractMap: source.contractNo
      ? { contractNo: source.contractNo, contractName: source.contractName }
      : undefined,
    selectRoadLineMap: source.roadId ? { id: source.roadId, name: source.roadName ?? '' } : undefined,
    isOilCard: isNonZero(source.oilCardAmount),
    oilCardAmountType: [source.oilCardAmountType?.code ?? 1],
    isDeposit: isNonZero(source.deposit),
  };
}

/** Turns a carrier of an existing source into a carrier of a new one. */
const copyCarrier = ({ enterpriseId, enterpriseName, assignType, carQuota, cars }: Carrier): Carrier => ({
  ...createCarrier(),
  enterpriseId,
  enterpriseName,
  assignType,
  carQuota,
  cars,
});

type RecordFields = { id?: string; enterpriseId?: string; status: number };

/**
 * Returns the record to save. Without an `id`, it creates a new source, and the places and carriers of a copied source
 * are created again, too.
 */
export function toSourceRecord(form: SourceForm, { id = '', enterpriseId, status }: RecordFields): SourceToSave {
  const addresses = [...form.installAddressList, ...form.offAddressList];
  // The total may have changed since the carriers were assigned: in this form, or after the source was published.
  const carriers = assignQuotas(form.carNums, Number(form.carQuota));
  return {
    id,
    enterpriseId,
    orderSourceAddressRespons: addresses.map((address, sort) => ({ ...address, sort, ...(!id && { id: '' }) })),
    carQuota: form.carQuota,
    truckLengthRequests: form.truckLengthRequests,
    truckTypeRequests: form.truckTypeRequests,
    packagingTypeId: form.packagingTypeId,
    packagingTypeName: form.packagingTypeName,
    goodsTypeId: form.goodsTypeId,
    goodsTypeName: form.goodsTypeName,
    weight: form.weight,
    weightUnit: form.weightUnit?.code ?? '',
    freightUnit: form.freightUnit?.code ?? '',
    // Otherwise a price that was typed before the user chose "电话议价" would still be offered.
    freightConsignorPer: form.pricingType === 1 ? form.freightConsignorPer : '',
    orderStartTime: `${form.orderStartTime} 00:00:00`,
    orderEndTime: `${form.orderEndTime} 23:59:59`,
    remark: form.remark,
    isTax: form.isTax,
    isWeighing: form.isWeighing,
    servicefeePayer: form.servicefeePayer,
    status,
    carNums: id ? carriers : carriers.map(copyCarrier),
    electronicFenceRadius: form.electronicFenceRadius,
    isOpenElectronicFence: form.isOpenElectronicFence ? 1 : 0,
    publishType: form.curVersionCode ? 2 : 1,
    pricingType: form.pricingType,
    needReceipt: form.needReceipt,
    sourceType: form.sourceType,
    sourceModel: form.sourceModel ?? '',
    custId: form.selectCustomerMap?.id ?? null,
    contractNo: form.selectContractMap?.contractNo ?? null,
    roadId: form.selectRoadLineMap?.id ?? null,
    oilCardAmount: form.isOilCard ? form.oilCardAmount : '',
    oilCardAmountType: form.oilCardAmountType[0],
    deposit: form.deposit,
  };
}
