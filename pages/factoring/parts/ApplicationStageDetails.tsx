/*
 * Chooses the label rows for an application by its stage and shows them in one card. Each stage
 * has a builder in `rowBuildersByStage`, which gets the whole record and returns rows in display
 * order. Rows for the insured party and the holder are built by helpers that several stages share.
 */
import { type LabelRow, LabelRows, SectionCard } from '@/common';

import type { ApplicationRecord } from '../apiTypes';
import type { Stage } from '../applicationDetails';

/**
 * Type 2 is a company, and other defined values count as a person. Undefined is passed on, so that
 * an unknown type isn't shown as a person.
 */
const formatPartyType = (type?: number) => (type === undefined ? undefined : Number(type) === 2 ? '企业' : '个人');

const createInsuredRows = (record: ApplicationRecord): LabelRow[] => [
  ['被保险人类型', formatPartyType(record.insuredRefType)],
  ['被保险人', record.insuredRefName],
];
export const createHolderRows = (record: ApplicationRecord): LabelRow[] => [
  ['投保人类型', formatPartyType(record.holdRefType)],
  ['投保人', record.holdRefName],
];

const createApplicationRows = (record: ApplicationRecord): LabelRow[] => [
  ['申请编号', record.applyNo],
  ['车架号', record.vehicleNo],
  ['车牌号', record.plateNumber, '无'],
  ['车辆类型', record.carType?.name],
  ['所有人类型', formatPartyType(record.ownerRefType)],
  ['所有人', record.ownerRefName],
  ...createInsuredRows(record),
  ...createHolderRows(record),
];
/**
 * The `Record` type demands a builder for each stage, so a new stage doesn't compile without one.
 */
const rowBuildersByStage: Record<Stage, (record: ApplicationRecord) => (LabelRow | false)[]> = {
  quote: createApplicationRows,
  // The owner's phone number is listed only for type 1, a person. Otherwise the entry is `false`
  // instead of a row.
  pay: (record) => [
    ['申请编号', record.applyNo],
    ['申请人', record.applyRefName],
    ['车牌号', record.plateNumber],
    ['车辆种类', record.carType?.name],
    ['车架号', record.vehicleNo],
    ['所有人类型', formatPartyType(record.ownerRefType)],
    ['所有人', record.ownerRefName],
    Number(record.ownerRefType) === 1 && ['所有人电话', record.ownerRefPhone],
    ...createInsuredRows(record),
  ],
  payment: (record) => [
    ['申请编号', record.applyNo],
    ['投保人', record.holdRefName],
    ['被保险人', record.insuredRefName],
    ['所有人', record.ownerRefName],
    ['保险公司', record.insuranceEnterpriseName],
    ['提交时间', record.createTime],
  ],
  // Repeats the rows of the `quote` stage, so changes to those appear here too.
  premium: (record) => [...createApplicationRows(record), ['保险公司', record.insuranceEnterpriseName]],
};

/** Shows the details of an application that are relevant at its current stage. */
export const ApplicationStageDetails = ({ record, stage }: { record: ApplicationRecord; stage: Stage }) => (
  <SectionCard>
    <LabelRows placeholder="--" rows={rowBuildersByStage[stage](record)} />
  </SectionCard>
);
