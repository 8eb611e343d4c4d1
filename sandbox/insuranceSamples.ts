/*
 * Builds sample insurance applications with their vehicles, quotations and policies.
 * createInsuranceSamples passes each one through createApplication, which fills in the shared
 * photos, vehicle defaults and quotation, and createPolicy works out the policy periods. The dates
 * count back from the moment of the call, so the samples keep their age whenever the function
 * runs.
 */
import dayjs from 'dayjs';

import { ago } from './data';
import { type InsuranceApplication } from './insurance';

/**
 * Codes follow the position in the list, from 1 to 5, so a name inserted before the end would
 * shift the codes after it.
 */
export const carTypes = ['重型半挂牵引车', '重型货车', '中型货车', '轻型货车', '挂车'].map((name, index) => ({
  code: index + 1,
  name,
}));

const photos = {
  vehicleFrontFile: 'document_identification-card_blue',
  vehicleOtherFile: 'document_truck_blue',
  // For new vehicles, which have no licence yet.
  carCertificateFile: 'document_certificate_green',
  vehicleInvoiceFileId: 'document_receipt_orange',
  ownerCertFrontFile: 'document_user_orange',
  ownerCertOtherFile: 'document_seal-check_orange',
};
const quotationFile = { localId: 'document_file-text_green', localFileName: 'quotation.jpg' };
export const quotationSample = {
  quotationNo: 'AT-BJ-112803',
  quotationFileId: quotationFile.localId,
  fileDTOS: [quotationFile],
};

/** Returns a policy that an insurer issues at this time. It covers the year from the next day on. */
export function createPolicy(policyNo: string, time = dayjs()) {
  const start = time.add(1, 'day').startOf('day');
  // The end is one second before the same day a year later: a policy issued on 9 March runs from
  // 10 March 00:00:00 to 9 March 23:59:59 of the next year.
  const [activeStart, activeEnd, policyCreateTime] = [start, start.add(1, 'year').subtract(1, 'second'), time].map(
    (value) => value.format('YYYY-MM-DD HH:mm:ss'),
  );
  return { policyNo, activeStart, activeEnd, policyCreateTime };
}

/**
 * States 0 and 12 get an empty quotation. Otherwise the quotation number reuses the digits of the
 * transaction number: BX880377 gives AT-BJ-880377. `vehicle` is merged over the defaults, while
 * `overrides` replaces whole top-level fields such as `policies`.
 */
const createApplication = (
  applyTransactionNo: string,
  daysAgo: number,
  state: number,
  vehicle: object,
  overrides: Partial<InsuranceApplication> = {},
): InsuranceApplication => ({
  applyTransactionNo,
  userId: '10001',
  createTime: ago(daysAgo, 'day'),
  state,
  vehicle: { oldOrNew: 1, carType: 1, ownerType: 1, ownerUserPhone: '13800000001', ...photos, ...vehicle },
  quotation:
    state === 0 || state === 12 ? {} : { ...quotationSample, quotationNo: `AT-BJ-${applyTransactionNo.slice(2)}` },
  policies: {},
  ...overrides,
});

export const createInsuranceSamples = (): InsuranceApplication[] => [
  createApplication(
    'BX880412',
    1,
    0,
    {
      plateNumber: '云A3N721',
      vehicleNo: 'LZZ5CLSB6MN880412',
      ownerUserName: '赵国强',
      ownerUserPhone: '13800000005',
    },
    { userId: '10005' },
  ),
  createApplication('BX880377', 5, 7, {
    plateNumber: '云A8K562',
    vehicleNo: 'LZZ5CLSB0LA312764',
    ownerUserName: '李建国',
  }),
  createApplication(
    'BX880365',
    9,
    12,
    { oldOrNew: 2, plateNumber: '', vehicleNo: 'LGAG4DY32N3018865', ownerUserName: '李建国' },
    { opinion: '购车发票不清晰，请重新拍摄' },
  ),
  createApplication(
    'BX880301',
    40,
    10,
    { plateNumber: '云A6D338', vehicleNo: 'LZZ5CLSB9KA301152', ownerUserName: '李建国' },
    {
      policies: {
        mandatoryInsurance: createPolicy('PDZA202653010004417', dayjs().subtract(38, 'day')),
        businessInsurance: createPolicy('PDAA202653010009082', dayjs().subtract(38, 'day')),
      },
    },
  ),
];
