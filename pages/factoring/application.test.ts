import type { Application, Party } from './application';
import { premiumWithTax, stageOf, vouchersOf } from './applyDetail';
import { emptyApplication, fromDetail, isReady, ofItsKind, withoutVehicle, withParty, withVehicle } from './draft';
import { type Chosen, combinationOf, submissionOf, toggled, toggledGroup } from './types';

const company = { code: 2, name: '企业' };
const person = { code: 1, name: '个人' };
const fleet: Party = { type: company, name: '顺达物流', phone: '', enterpriseId: '2001' };
const unlisted: Party = { ...fleet, enterpriseId: '' };
const driver: Party = { type: person, name: '李建国', phone: '13800000001', enterpriseId: '' };

const whole: Application = {
  ...emptyApplication,
  carType: { code: 1, name: '牵引车' },
  plateNumber: '云A1',
  vehicleNo: 'V1',
  owner: fleet,
  insured: fleet,
  holder: driver,
  papers: { licence: 'a', licenceSecond: 'b', businessLicence: 'c' },
};

test.each<[string, Partial<Application>, boolean]>([
  ['everything is there', {}, true],
  ['a new vehicle has other papers', { kind: 2 }, false],
  [
    'a new vehicle needs no plate',
    { kind: 2, plateNumber: '', papers: { conformity: 'a', invoice: 'b', businessLicence: 'c' } },
    true,
  ],
  ['a person who owns it has an identity card', { owner: driver }, false],
  ['the owner is not known', { owner: emptyApplication.owner }, true],
  ['the company that owns it is known by its name alone', { owner: unlisted, insured: unlisted }, true],
  ['nobody is insured', { insured: emptyApplication.insured }, false],
  ['the holder has no phone', { holder: { ...driver, phone: '' } }, false],
])('checks whether the user can go on to select insurance types: %s', (_name, change, ready) => {
  expect(isReady({ ...whole, ...change })).toBe(ready);
});

test('fills in the owner and documents of a known vehicle, and clears them when the vehicle is removed', () => {
  const known = {
    vehicleNo: 'V9',
    ownerType: { code: 1 },
    ownerUserName: '赵国强',
    ownerId: '77',
    ownerCertFrontFile: 'face',
  };
  const filled = withVehicle(whole, known);
  expect(filled).toMatchObject({ kind: 2, vehicleNo: 'V9', holder: driver, papers: { idPortrait: 'face' } });
  expect(filled.insured).toEqual({ type: person, name: '赵国强', phone: '', enterpriseId: '77' });
  expect(withoutVehicle(filled)).toEqual({ ...emptyApplication, kind: 2, holder: driver });
});

test("the insured party gets the owner's type (person or company), but not a name that the user enters for the owner", () => {
  const owned = withParty(whole, 'owner', { type: person });
  expect([owned.owner.name, owned.insured]).toEqual(['', { ...emptyApplication.owner, type: person }]);
  const named = withParty(owned, 'owner', { name: '李建国' });
  expect(named.insured.name).toBe('');
  expect(withParty(named, 'insured', fleet).owner.name).toBe('李建国');
});

test('clears the old id when a name changes, and the old phone number when another company is selected', () => {
  const known = { ...whole, insured: { ...driver, enterpriseId: '77' }, holder: { ...fleet, phone: '13800000009' } };
  expect(withParty(known, 'insured', { name: '李建军' }).insured).toEqual({ ...driver, name: '李建军' });
  const other = { enterpriseId: '2002', name: '云岭建材' };
  expect(withParty(known, 'holder', other).holder).toEqual({ ...fleet, ...other });
});

test('submits a new vehicle without a plate number or vehicle licence, and with its VIN in upper case', () => {
  const sent = submissionOf(ofItsKind({ ...whole, kind: 2, vehicleNo: 'v1 ' }), [], {}, {}).vehicleDTO;
  expect(sent).toMatchObject({ plateNumber: '', vehicleNo: 'V1', vehicleFrontFileId: '', vehicleBackFileId: '' });
});

test('restores a submitted application without mistaking the insurer for the insured party', () => {
  const items = [{ id: '1', insuranceName: '交强险', insuranceType: { code: 'MANDATORY' as const } }];
  const { vehicleDTO, ...sent } = submissionOf(
    whole,
    items,
    { 1: '200' },
    { enterpriseId: '2001', entName: '顺达物流' },
  );
  const applyResponse = {
    ...sent,
    plateNumber: '云A1',
    vehicleNo: 'V1',
    carType: whole.carType,
    insuranceEnterpriseId: '8101',
  };
  const vehicle = { ...vehicleDTO, carType: whole.carType };
  const back = fromDetail({ applyResponse, vehicleDTO: vehicle });
  expect(back).toMatchObject({
    owner: fleet,
    insured: fleet,
    holder: driver,
    carType: whole.carType,
    vehicleNo: 'V1',
    papers: { licence: 'a', licenceSecond: 'b' },
  });
  expect(sent).toMatchObject({
    insuranceType: 'MANDATORY',
    insuranceDTOS: [{ insuranceTypeId: '1', insuredAmount: '200' }],
  });
});

const item = (id: string, code: 'MANDATORY' | 'BUSINESS' | 'APPEND') => ({
  id,
  insuranceName: id,
  defaultGrantAmount: 100,
  insuranceType: { code },
});

test('selects all insurance types of a group and keeps typed amounts, or deselects the types if all were selected', () => {
  const [first, second] = [item('1', 'BUSINESS'), item('2', 'BUSINESS')];
  const one: Chosen = { ...toggled({}, first), 1: '250', 9: '5' };
  const all = toggledGroup(one, [first, second]);
  expect(all).toEqual({ 1: '250', 2: '100', 9: '5' });
  expect(toggledGroup(all, [first, second])).toEqual({ 9: '5' });
  expect(combinationOf([item('3', 'APPEND'), item('4', 'MANDATORY')])).toBe('MANDATORY_APPEND');
});

test.each([
  ['XXZF', [], 'AGENCY_PROCESSING', 'wanted'],
  ['XXZF', [], 12, 'none'],
  ['XXZF', ['a'], 3, 'shown'],
  ['XXZF', ['a'], 'AGENCY_REJECT', 'none'],
  ['BLZF', [], 'AGENCY_PROCESSING', 'none'],
  [undefined, [], 'AGENCY_PROCESSING', 'none'],
])(
  'shows the payment vouchers of a premium, or asks for them if necessary (channel: %s, vouchers: %j, state: %s)',
  (code, payVoucherFileIds, state, expected) =>
    expect(vouchersOf({ channelTypeCode: { code }, payVoucherFileIds }, state)).toBe(expected),
);

test('the amount to pay for an application includes the vehicle tax', () =>
  expect(premiumWithTax({ applyTotalAmount: '4200.5', vesselTax: 480 })).toBe(4680.5));

const chosen = { channelTypeCode: { code: 'ENTPAY' } };
test.each([
  ['CANCEL', { paymentDTO: chosen }, false, 'quote'],
  ['TO_BE_INSURED', {}, false, 'quote'],
  [undefined, {}, true, 'pay'],
  [13, { paymentDTO: {} }, false, 'pay'],
  ['AGENCY_PROCESSING', { paymentDTO: chosen }, true, 'payment'],
  ['TO_BE_INSURED', { paymentDTO: chosen, allTotalAmount: 9 }, true, 'premium'],
  // A company that has transferred the money itself can still upload the vouchers.
  ['TO_BE_INSURED', { paymentDTO: { channelTypeCode: { code: 'XXZF' } }, allTotalAmount: 9 }, false, 'payment'],
])('determines the stage of an application (state: %s, details: %j)', (state, detail, isListed, stage) =>
  expect(stageOf(detail, state, isListed)).toBe(stage),
);
