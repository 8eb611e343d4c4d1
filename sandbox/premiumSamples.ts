import dayjs from 'dayjs';

import { ago, type Row } from './data';

export const insurers = [
  { enterpriseId: '8101', enterpriseName: '安途保险云南分公司' },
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
  payOrderNo?: string;
  createTime: string;
  insurerIndex: number;
} & Row;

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
  vehicleNo: `LZGJLDR4${applyNo.slice(-9)}`,
  totalAmount,
  insurerIndex,
  createTime: ago(daysAgo, 'day'),
  holdRefName: '顺达物流有限公司',
  holdRefType: 2,
  insuranceEnterpriseName: insurers[insurerIndex].enterpriseName,
  forceAmount: 4480,
  vesselTax: 480,
  appendAmount: 260,
  businessAmount: totalAmount - 5220,
});

export const createPremiumSamples = () => [
  createPremium('BX2026120901', '云A32578', 0, 21860.5, 2),
  createPremium('BX2026120902', '云AD7731', 0, 19320.25, 2),
  createPremium('BX2026120903', '', 1, 23410, 5),
  { ...createPremium('BX2026112803', '云A86012', 0, 19120, 25), payOrderNo: 'ZF2026112803' },
];

/** What a company has paid through the platform. */
export const createTransactionSamples = () =>
  [
    ['保费', 22150.5, '滇安财险', '保理支付', 1],
    ['油费', 5280, '西山加油站', '企业网银支付', 1],
    ['商品费', 860, '顺路商城', '企业网银支付', 6],
    ['话费', 300, '云岭通信', '企业网银支付', 9],
    ['油费', 4650.8, '西山加油站', '企业网银支付', 20],
  ].map(([costType, tradeAmount, businessMerchantName, channelName, days], index) => ({
    id: `T${index}`,
    customerId: '2001',
    costType: String(costType),
    tradeAmount: Number(tradeAmount),
    businessMerchantName,
    channelName,
    createTime: ago(Number(days), 'day'),
    businessOrderNo: `DD20261200${index}`,
    tradeTransactionNo: `LS20261200${index}88`,
  }));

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
  daysLeft: number;
  insurances: Record<string, Row>;
};

export const createPolicySamples = (): Policy[] =>
  [
    ['PDZA2026530001', '云A32578', 0, 2, '保障中', 25],
    ['PDZA2026530002', '云AD7731', 1, 2, '保障中', 190],
    ['PDZA2025530007', '云A86012', 0, 1, '已停保', -40],
  ].map(([policyNo, plateNumber, insurerIndex, code, name, daysLeft]) => ({
    id: policyNo,
    policyNo: String(policyNo),
    plateNumber: String(plateNumber),
    enterpriseId: '2001',
    vehicleNo: `LZGJLDR4${String(policyNo).slice(-9)}`,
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
  [-2, -1, 0, 1, 2].map((monthOffset) => {
    const dueDate = dayjs().add(monthOffset, 'month').endOf('month');
    const isPaid = monthOffset < 0;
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
