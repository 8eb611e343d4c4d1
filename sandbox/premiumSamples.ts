/*
 * Builds sample insurance data: priced applications, past payments, issued policies and the
 * instalments of a financed premium. The create functions compute their dates relative to the
 * current day, so the samples keep the same age whenever they are created. Insurers are referred
 * to by their position in one shared list. Some figures have to agree across functions, such as
 * the financed premium and its six instalments.
 */
import dayjs from 'dayjs';

import { ago, roundToCents, type Row } from './data';

/**
 * Applications and policies store positions in this array, so reordering it would assign them to
 * other insurers.
 */
export const insurers = [
  { enterpriseId: '2005', enterpriseName: '安途保险服务有限公司' },
  { enterpriseId: '8102', enterpriseName: '滇安财险昆明中心支公司' },
];

/**
 * An insurance application that has a price. The company can add it to a payment order, unless it is already part of
 * one (`payOrderNo`).
 */
export type QuotedApplication = {
  applyNo: string;
  enterpriseId: string;
  totalAmount: number;
  /**
   * Left out while the application is not part of a payment order.
   */
  payOrderNo?: string;
  createTime: string;
  /**
   * Position in insurers; a value outside that array makes createPremium fail when it reads the
   * name.
   */
  insurerIndex: number;
} & Row;

/** Returns a vehicle's frame number. New trucks have no plate number yet. */
export const frameNumberOf = (plateNumber: string, applyNo: string) =>
  `LZZ5CLSB3NA51${(plateNumber || applyNo).slice(-4)}`;

/**
 * The total is split into fixed compulsory cover of 4480, vessel tax of 480 and the rest as
 * commercial cover. A total of 21860.5 leaves 21860.5 - 4960 = 16900.5, so totals below 4960 would
 * give a negative amount.
 */
export const createPremium = (
  applyNo: string,
  plateNumber: string,
  insurerIndex: number,
  totalAmount: number,
  daysAgo: number,
): QuotedApplication => ({
  id: applyNo,
  applyNo,
  applyTransactionNo: applyNo,
  quotationId: `Q${applyNo}`,
  enterpriseId: '2001',
  plateNumber,
  vehicleNo: frameNumberOf(plateNumber, applyNo),
  totalAmount,
  insurerIndex,
  createTime: ago(daysAgo, 'day'),
  holdRefName: '顺达物流有限公司',
  holdRefType: 2,
  insuranceEnterpriseName: insurers[insurerIndex].enterpriseName,
  forceAmount: 4480,
  vesselTax: 480,
  appendAmount: 0,
  businessAmount: roundToCents(totalAmount - 4960),
});

/**
 * The third application has no plate, so its frame number ends in 0903, the last four characters
 * of its application number. The last one already belongs to a payment order.
 */
export const createPremiumSamples = () => [
  createPremium('BX5301120901', '云AK6010', 1, 21860.5, 2),
  createPremium('BX5301120902', '云AK6018', 1, 19320.25, 2),
  createPremium('BX5301120903', '', 1, 23410, 5),
  { ...createPremium('BX5301112803', '云AK6011', 0, 19120, 3), payOrderNo: 'ZF5301112803' },
];

/**
 * Shared with the sample transactions below, so that the financed premium can be recognised by its
 * channel name.
 */
export const factoringChannelName = '保理支付';

/** What a company has paid through the platform. */
export const createTransactionSamples = () =>
  [
    ['油费', 5280, '西山加油站', '企业网银支付', 1],
    ['商品费', 860, '顺路商城', '企业网银支付', 6],
    ['话费', 300, '云岭通信', '企业网银支付', 9],
    ['油费', 4650.8, '西山加油站', '企业网银支付', 20],
    // `createRepaymentPeriodSamples` returns how this premium is repaid.
    ['保费', 21600, '滇安财险昆明中心支公司', factoringChannelName, 90],
  ].map(([costType, tradeAmount, businessMerchantName, channelName, days], index) => {
    // The rows mix texts and numbers, so TypeScript sees each element as either one; the
    // conversions here and below settle the type.
    const createTime = ago(Number(days), 'day');
    // The row index keeps numbers distinct for payments of the same day. Index 2 ends the order
    // number in 02 and the transaction number in 0288.
    const number = `${createTime.slice(0, 10).replaceAll('-', '')}0${index}`;
    return {
      id: `T${index}`,
      customerId: '2001',
      costType: String(costType),
      tradeAmount: Number(tradeAmount),
      businessMerchantName: String(businessMerchantName),
      channelName: String(channelName),
      createTime,
      businessOrderNo: `DD${number}`,
      tradeTransactionNo: `LS${number}88`,
    };
  });

/**
 * The insured sum is added up from the coverages and is unrelated to the premium in totalAmount:
 * 320000 and 2000000 give 2320000.
 */
const createInsurance = (name: string, policyNo: string, totalAmount: number, coverages: [string, number][]) => ({
  insuranceType: { code: 1, name },
  totalAmount,
  policyNo,
  sumInsuranceAmount: coverages.reduce((sum, [, amount]) => sum + amount, 0),
  fileDTOS: [{ localId: 'document_franchise', localFileName: '保单.pdf' }],
  eachInsurancePriceDTOS: coverages.map(([insuranceName, sumInsured]) => ({ insuranceName, sumInsured })),
});

/** A policy that an insurer has issued for a vehicle. `insurances` has a field for each kind of insurance. */
export type Policy = Row & {
  policyNo: string;
  plateNumber: string;
  enterpriseId: string;
  policyState: { code: number; name: string };
  /**
   * Negative once the policy has ended, as in the sample with -2.
   */
  daysLeft: number;
  insurances: Record<string, Row>;
};

/**
 * Both dates follow from daysLeft: 25 means that cover ends in 25 days and began one year before
 * that day. The state is given separately in each row, so it has to be kept consistent with
 * daysLeft by hand.
 */
export const createPolicySamples = (): Policy[] =>
  [
    ['PDZA2026530001', '云AK6010', 0, 2, '保障中', 25],
    ['PDZA2026530002', '云AK6013', 1, 2, '保障中', 275],
    ['PDZA2025530007', '云AK6011', 0, 1, '已停保', -2],
  ].map(([policyNo, plateNumber, insurerIndex, code, name, daysLeft]) => ({
    id: policyNo,
    policyNo: String(policyNo),
    plateNumber: String(plateNumber),
    enterpriseId: '2001',
    vehicleNo: frameNumberOf(String(plateNumber), ''),
    holdRefName: '顺达物流有限公司',
    insuranceEnterpriseId: insurers[Number(insurerIndex)].enterpriseId,
    insuranceEnterpriseName: insurers[Number(insurerIndex)].enterpriseName,
    policyState: { code: Number(code), name: String(name) },
    activeStart: dayjs().add(Number(daysLeft), 'day').subtract(1, 'year').format('YYYY-MM-DD'),
    activeEnd: dayjs().add(Number(daysLeft), 'day').format('YYYY-MM-DD'),
    daysLeft: Number(daysLeft),
    insurances: {
      mandatoryInsurance: createInsurance('交强险', `${policyNo}J`, 4480, [['死亡伤残赔偿', 180000]]),
      businessInsurance: createInsurance('商业险', `${policyNo}S`, 16640, [
        ['机动车损失保险', 320000],
        ['第三者责任保险', 2000000],
      ]),
    },
  }));

/** The periods in which financed premiums are repaid. */
export const createRepaymentPeriodSamples = () =>
  [-2, -1, 0, 1, 2, 3].map((monthOffset) => {
    // Each instalment is due at the very end of its month, and the repayment window opens nine
    // days earlier.
    const dueDate = dayjs().add(monthOffset, 'month').endOf('month');
    // Months before the current one are paid, four days before their due date; the current month
    // is still open. Offsets -2 to 3 become periods 1 to 6.
    const isPaid = monthOffset < 0;
    // The parts of an instalment must add up to its total: 3600 + 12 + 108.4 = 3720.4. Six
    // principals of 3600 make up the financed premium of 21600.
    return {
      id: `ZD${dueDate.format('YYYYMM')}`,
      enterpriseId: '2001',
      month: dueDate.format('YYYY-MM'),
      repayStatus: isPaid ? { code: 'PAYED', name: '已还款' } : { code: 'WAIT_REPAY', name: '待还款' },
      thisTimeTotalAmount: 3720.4,
      allAmount: isPaid ? 3720.4 : 0,
      repayDateStart: dueDate.subtract(9, 'day').format('YYYY-MM-DD HH:mm:ss'),
      repayDateEnd: dueDate.format('YYYY-MM-DD HH:mm:ss'),
      payTime: isPaid ? dueDate.subtract(4, 'day').format('YYYY-MM-DD HH:mm:ss') : '',
      applyTime: ago(90, 'day'),
      thisTimeRepay: `第${monthOffset + 3}期/共6期`,
      code: { code: 'BXBL', name: '保险保理' },
      name: '车险融资',
      repayRule: '等额本金，每月末还款',
      principalAmount: 3600,
      manageFeeAmount: 12,
      defaultAmount: 0,
      interestAmount: 108.4,
    };
  });
