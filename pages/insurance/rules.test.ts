/*
 * Checks the rules of applying, quoting and issuing policies as pure functions, without rendering
 * or network calls. The first half varies one complete draft and covers completeness, validation
 * and the submitted body. The second half follows a payload through the quotation, the comparison
 * of applications and the policies.
 */
import {
  type ApplicationDraft,
  createApplicationBody,
  documentFileIdsOf,
  isApplicationComplete,
  validateApplication,
} from './application';
import {
  canIssuePolicies,
  createPoliciesBody,
  createPolicyDrafts,
  createQuotationBody,
  findApplicationChanges,
} from './quotation';

const personType = { code: 1, name: '个人' };
const companyType = { code: 2, name: '企业' };
/**
 * Complete as it stands, as the first case below confirms, so each case states only what differs
 * from it.
 */
const draft: ApplicationDraft = {
  plateStatus: 1,
  carNo: '云A1',
  carType: { code: 3, name: '牵引车' },
  vehicleNo: 'VIN1',
  ownerType: personType,
  ownerUserName: '李建国',
  ownerUserPhone: '13800000001',
  documentFileIds: { vehicleFrontFile: 'f', vehicleOtherFile: 'o', idPortrait: 'p', idEmblem: 'e' },
};

test.each<[string, Partial<ApplicationDraft>, boolean]>([
  ['a person owns a used truck', {}, true],
  ['the VIN is missing', { vehicleNo: ' ' }, false],
  ['the phone number is missing', { ownerUserPhone: '' }, false],
  ['the business licence of a company is missing', { ownerType: companyType }, false],
  [
    'a company needs no phone number',
    { ownerType: companyType, ownerUserPhone: '', documentFileIds: { ...draft.documentFileIds, businessLicence: 'b' } },
    true,
  ],
  ['a new vehicle requires other documents', { plateStatus: 2 }, false],
  ['the owner type is unknown', { ownerType: { code: 7, name: '其他' } }, false],
])('checks whether an application is complete: %s', (_name, changes, expected) => {
  // The spread is shallow: a case that changes `documentFileIds` replaces the whole object, which
  // is why the company case copies the draft's ids before adding the licence.
  expect(isApplicationComplete({ ...draft, ...changes })).toBe(expected);
});

// In the first case both values are wrong and the VIN's message is expected, so the VIN has
// priority. The next two numbers fail for their length of ten digits and for starting with 2. For
// a company the same kind of bad number passes.
test.each<[Partial<ApplicationDraft>, string]>([
  [{ vehicleNo: 'VIN-1', ownerUserPhone: '1' }, '车架号只包含数字字母'],
  [{ ownerUserPhone: '1380000000' }, '请输入正确的手机号'],
  [{ ownerUserPhone: '23800000001' }, '请输入正确的手机号'],
  [{ ownerUserPhone: '1', ownerType: companyType }, ''],
])('checks the VIN and the phone number in an application: %j', (changes, error) =>
  expect(validateApplication({ ...draft, ...changes })).toBe(error),
);

test('submits the VIN in upper case, and a new car without a plate number', () => {
  const { vehicleInfo } = createApplicationBody({ ...draft, carNo: undefined, vehicleNo: 'lzg7a' }, {});
  expect(vehicleInfo).toMatchObject({ plateNumber: undefined, vehicleNo: 'LZG7A' });
});

test('submits only the business licence after the owner changed from a person to a company', () => {
  // Holds the ids of both owner types at once, as after switching the type in the form. The
  // person's two ids must not reach the body.
  const documents = { ...draft.documentFileIds, businessLicence: 'b' };
  const { vehicleInfo } = createApplicationBody(
    { ...draft, ownerType: companyType, documentFileIds: documents },
    { engineNo: 'E' },
  );
  expect(vehicleInfo).toMatchObject({ ownerCertFrontFile: 'b', ownerCertOtherFile: '', engineNo: 'E', carType: 3 });
  // The way back: for owner type 2, the front file is read as the business licence again.
  expect(documentFileIdsOf({ ownerType: 2, ownerCertFrontFile: 'b' })).toMatchObject({ businessLicence: 'b' });
});

test('submits a quotation with null for each type of insurance that was not requested', () => {
  // `other` stands for fields that the types don't know and that must survive the round trip. A
  // missing list and an empty list both have to end up as null.
  const payload = { baseQuotation: { applyTransactionNo: '7' }, mandatoryInsurance: null, other: 1 };
  const coverageItem = { insuranceName: '交强险', sumInsured: 1 };
  const file = { localId: 'q', localFileName: 'q.pdf' };
  expect(createQuotationBody(payload, { forceSelecteds: [coverageItem], appendSelecteds: [] }, 'N1', file)).toEqual({
    other: 1,
    baseQuotation: { applyTransactionNo: '7', quotationNo: 'N1', quotationFileId: 'q', fileDTOS: [file] },
    mandatoryInsurance: { eachInsurancePriceDTOS: [coverageItem] },
    businessInsurance: null,
    appendInsurance: null,
  });
});

test("notices a changed sum if two insurances have the same name, such as the drivers' and the passengers'", () => {
  const createApplication = (...sums: number[]) => ({
    payload: { baseQuotation: {} },
    coverage: { businessSelecteds: sums.map((sumInsured) => ({ insuranceName: '座位险', sumInsured })) },
  });
  // Sums are joined per name, so "1元、5元" is compared with "2元、5元" and gives a single line with the
  // current sums. Keeping just the last sum of each name would compare 5 with 5 and miss the
  // change.
  expect(findApplicationChanges(createApplication(1, 5), createApplication(2, 5))).toEqual(['座位险：2元、5元']);
});

test('issues a policy for each quoted type of insurance, but only after every policy has a file', () => {
  const eachInsurancePriceDTOS = [{ insuranceName: '交强险', sumInsured: 1 }];
  const businessInsurance = { eachInsurancePriceDTOS: [{ insuranceName: '车损险', sumInsured: 2 }] };
  const payload = { baseQuotation: {}, mandatoryInsurance: { eachInsurancePriceDTOS }, businessInsurance };
  // Drafts follow the fixed order of the policy types, not that of the payload's keys, so the
  // mandatory one comes first.
  const [mandatoryPolicy, businessPolicy, ...otherPolicies] = createPolicyDrafts(payload);
  expect(otherPolicies).toEqual([]);
  const files = ['a', 'b'].map((localId) => ({ localId, localFileName: '' }));
  const completePolicy = { ...mandatoryPolicy, files, policyNo: 'P1' };
  // No policies at all is not enough, and neither is one complete policy beside another without
  // files.
  expect([
    canIssuePolicies([]),
    canIssuePolicies([completePolicy, businessPolicy]),
    canIssuePolicies([completePolicy]),
  ]).toEqual([false, false, true]);
  // The quoted prices are kept next to the new policy data, and each file id is followed by a
  // separator, including the last.
  expect(createPoliciesBody(payload, [completePolicy]).mandatoryInsurance).toMatchObject({
    eachInsurancePriceDTOS,
    policyNo: 'P1',
    policyFileId: 'a|b|',
  });
});
