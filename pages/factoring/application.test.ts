/*
 * Tests the functions that change, check and convert an insurance application, without rendering a
 * page. Most draft cases spread a few changes over one shared complete draft, so a case lists just
 * the fields that decide its result. The draft is followed from entry to submission and back: a
 * reply built from the submitted fields is turned into a draft again. The remaining cases cover
 * the selection of insurance types, the payment stage and the voucher mode.
 */
import type { Application, InsuranceParty } from './application';
import { calculatePremiumWithTax, stageOf, voucherModeOf } from './applicationDetails';
import {
  emptyApplication,
  isApplicationComplete,
  normalizeApplication,
  toApplication,
  withoutVehicle,
  withPartyChanges,
  withVehicle,
} from './draft';
import { type AmountsByTypeId, groupCombinationOf, submissionOf, toggleGroup, toggleItem } from './insuranceTypes';

const companyType = { code: 2, name: '企业' };
const personType = { code: 1, name: '个人' };
const logisticsCompany: InsuranceParty = { type: companyType, name: '顺达物流', phone: '', enterpriseId: '2001' };
const companyWithoutId: InsuranceParty = { ...logisticsCompany, enterpriseId: '' };
const driver: InsuranceParty = { type: personType, name: '李建国', phone: '13800000001', enterpriseId: '' };

/**
 * The owner is a company and the vehicle has a plate, so the documents are both licence pages and
 * the business licence. The cases below rely on this, because another owner type or kind needs
 * other documents.
 */
const completeApplication: Application = {
  ...emptyApplication,
  carType: { code: 1, name: '牵引车' },
  plateNumber: '云A1',
  vehicleNo: 'V1',
  owner: logisticsCompany,
  insured: logisticsCompany,
  holder: driver,
  documentFileIds: { licence: 'a', licenceSecond: 'b', businessLicence: 'c' },
};

test.each<[string, Partial<Application>, boolean]>([
  ['all data is complete', {}, true],
  ['a new vehicle requires other documents', { kind: 2 }, false],
  [
    'a new vehicle needs no plate number',
    { kind: 2, plateNumber: '', documentFileIds: { conformity: 'a', invoice: 'b', businessLicence: 'c' } },
    true,
  ],
  ['an owner who is a person needs an identity card', { owner: driver }, false],
  ['the owner is unknown', { owner: emptyApplication.owner }, true],
  ['only the name of the owner company is known', { owner: companyWithoutId, insured: companyWithoutId }, true],
  ['the insured party is missing', { insured: emptyApplication.insured }, false],
  ['the policy holder has no phone number', { holder: { ...driver, phone: '' } }, false],
])('checks whether the user can go on to select insurance types: %s', (_name, changes, expected) => {
  // The spread is shallow, so a row that sets documentFileIds replaces all of them. That is why
  // the row for a new vehicle repeats the business licence.
  expect(isApplicationComplete({ ...completeApplication, ...changes })).toBe(expected);
});

test('fills in the owner and documents of a known vehicle, and clears them when the vehicle is removed', () => {
  const vehicle = {
    vehicleNo: 'V9',
    ownerType: { code: 1 },
    ownerUserName: '赵国强',
    ownerId: '77',
    ownerCertFrontFile: 'face',
  };
  const filledApplication = withVehicle(completeApplication, vehicle);
  expect(filledApplication).toMatchObject({
    kind: 2,
    vehicleNo: 'V9',
    holder: driver,
    documentFileIds: { idPortrait: 'face' },
  });
  // The vehicle gives only the code 1 for its owner's type. The expected party also has the name
  // of that type, and the owner's data has reached the insured party too.
  expect(filledApplication.insured).toEqual({ type: personType, name: '赵国强', phone: '', enterpriseId: '77' });
  expect(withoutVehicle(filledApplication)).toEqual({ ...emptyApplication, kind: 2, holder: driver });
});

test("the insured party gets the owner's type (person or company), but not a name that the user enters for the owner", () => {
  // The name and id belong to the company, so changing the owner to a person drops both, for the
  // owner as well as for the insured party.
  const applicationWithPersonOwner = withPartyChanges(completeApplication, 'owner', { type: personType });
  expect([applicationWithPersonOwner.owner.name, applicationWithPersonOwner.insured]).toEqual([
    '',
    { ...emptyApplication.owner, type: personType },
  ]);
  const applicationWithOwnerName = withPartyChanges(applicationWithPersonOwner, 'owner', { name: '李建国' });
  expect(applicationWithOwnerName.insured.name).toBe('');
  expect(withPartyChanges(applicationWithOwnerName, 'insured', logisticsCompany).owner.name).toBe('李建国');
});

test('clears the old id when a name changes, and the old phone number when another company is selected', () => {
  const application = {
    ...completeApplication,
    insured: { ...driver, enterpriseId: '77' },
    holder: { ...logisticsCompany, phone: '13800000009' },
  };
  // The driver has no enterpriseId, so this expects 77 to be gone while the phone number stays. A
  // name that arrives together with an id, as in the next check, keeps that id.
  expect(withPartyChanges(application, 'insured', { name: '李建军' }).insured).toEqual({ ...driver, name: '李建军' });
  const otherCompany = { enterpriseId: '2002', name: '云岭建材' };
  expect(withPartyChanges(application, 'holder', otherCompany).holder).toEqual({
    ...logisticsCompany,
    ...otherCompany,
  });
});

test('submits a new vehicle without a plate number or vehicle licence, and with its VIN in upper case', () => {
  const submittedVehicle = submissionOf(
    normalizeApplication({ ...completeApplication, kind: 2, vehicleNo: 'v1 ' }),
    [],
    {},
    {},
  ).vehicleDTO;
  expect(submittedVehicle).toMatchObject({
    plateNumber: '',
    vehicleNo: 'V1',
    vehicleFrontFileId: '',
    vehicleBackFileId: '',
  });
});

test('restores a submitted application without mistaking the insurer for the insured party', () => {
  const items = [{ id: '1', insuranceName: '交强险', insuranceType: { code: 'MANDATORY' as const } }];
  const { vehicleDTO, insuranceType, insuranceDTOS, ...submittedFields } = submissionOf(
    completeApplication,
    items,
    { 1: '200' },
    { enterpriseId: '2001', entName: '顺达物流' },
  );
  // The simulated reply repeats the submitted fields at its top level. The insurer's id 8101
  // differs from 2001, so reading it as the insured party's id would fail the comparison below.
  const applyResponse = {
    ...submittedFields,
    plateNumber: '云A1',
    vehicleNo: 'V1',
    carType: completeApplication.carType,
    insuranceEnterpriseId: '8101',
  };
  const vehicle = { ...vehicleDTO, carType: completeApplication.carType };
  const restoredApplication = toApplication({ applyResponse, vehicleDTO: vehicle });
  expect(restoredApplication).toMatchObject({
    owner: logisticsCompany,
    insured: logisticsCompany,
    holder: driver,
    carType: completeApplication.carType,
    vehicleNo: 'V1',
    documentFileIds: { licence: 'a', licenceSecond: 'b' },
  });
  expect(insuranceType).toBe('MANDATORY');
  expect(insuranceDTOS).toEqual([{ insuranceTypeId: '1', insuredAmount: '200' }]);
});

const createItem = (id: string, code: 'MANDATORY' | 'BUSINESS' | 'APPEND') => ({
  id,
  insuranceName: id,
  defaultGrantAmount: 100,
  insuranceType: { code },
});

test('selects all insurance types of a group and keeps typed amounts, or deselects the types if all were selected', () => {
  const [firstItem, secondItem] = [createItem('1', 'BUSINESS'), createItem('2', 'BUSINESS')];
  // Type 1 gets its default of 100, which a typed 250 then replaces. Id 9 belongs to neither item,
  // so it must survive both toggles. The first toggle adds only type 2, with its default 100 as
  // text.
  const initialAmounts: AmountsByTypeId = { ...toggleItem({}, firstItem), 1: '250', 9: '5' };
  const allAmounts = toggleGroup(initialAmounts, [firstItem, secondItem]);
  expect(allAmounts).toEqual({ 1: '250', 2: '100', 9: '5' });
  expect(toggleGroup(allAmounts, [firstItem, secondItem])).toEqual({ 9: '5' });
  expect(groupCombinationOf([createItem('3', 'APPEND'), createItem('4', 'MANDATORY')])).toBe('MANDATORY_APPEND');
});

// A rejection hides even existing vouchers. Otherwise existing vouchers are shown before the state
// is considered, so state 3 gives "shown" here, while state 12 without vouchers gives "none".
test.each([
  ['XXZF', [], 'AGENCY_PROCESSING', 'requested'],
  ['XXZF', [], 12, 'none'],
  ['XXZF', ['a'], 3, 'shown'],
  ['XXZF', ['a'], 'AGENCY_REJECT', 'none'],
  ['BLZF', [], 'AGENCY_PROCESSING', 'none'],
  [undefined, [], 'AGENCY_PROCESSING', 'none'],
])(
  'shows the payment vouchers of a premium, or asks for them if necessary (channel: %s, vouchers: %j, state: %s)',
  (code, payVoucherFileIds, state, expected) =>
    expect(voucherModeOf({ channelTypeCode: { code }, payVoucherFileIds }, state)).toBe(expected),
);

// The total is text and the tax a number. Without the conversion to numbers, + would join them to
// "4200.5480".
test('the amount to pay for an application includes the vehicle tax', () =>
  expect(calculatePremiumWithTax({ applyTotalAmount: '4200.5', vesselTax: 480 })).toBe(4680.5));

const payment = { channelTypeCode: { code: 'ENTPAY' } };
// The rows depend on the order of the checks in stageOf. CANCEL wins over an existing payment, and
// 13 over an empty one. Coming from the unpaid list leads to "pay" only while no channel is known,
// so the rows with ENTPAY go on to "payment" or "premium".
test.each([
  ['CANCEL', { paymentDTO: payment }, false, 'quote'],
  ['TO_BE_INSURED', {}, false, 'quote'],
  [undefined, {}, true, 'pay'],
  [13, { paymentDTO: {} }, false, 'pay'],
  ['AGENCY_PROCESSING', { paymentDTO: payment }, true, 'payment'],
  ['TO_BE_INSURED', { paymentDTO: payment, allTotalAmount: 9 }, true, 'premium'],
  // A company that has transferred the money itself can still upload the vouchers.
  ['TO_BE_INSURED', { paymentDTO: { channelTypeCode: { code: 'XXZF' } }, allTotalAmount: 9 }, false, 'payment'],
])('determines the stage of an application (state: %s, details: %j)', (state, detail, isFromUnpaidList, stage) =>
  expect(stageOf(detail, state, isFromUnpaidList)).toBe(stage),
);
