import { applicationBody, type Draft, faultOf, isComplete, papersOf } from './application';
import { canTake, policiesOf, quotationBody, takingBody } from './quotation';

const person = { code: 1, name: '个人' };
const company = { code: 2, name: '企业' };
const draft: Draft = {
  mode: 1,
  carNo: '云A1',
  carType: { code: 3, name: '牵引车' },
  vehicleNo: 'VIN1',
  ownerType: person,
  ownerUserName: '李建国',
  ownerUserPhone: '13800000001',
  papers: { vehicleFrontFile: 'f', vehicleOtherFile: 'o', idPortrait: 'p', idEmblem: 'e' },
};

test.each<[string, Partial<Draft>, boolean]>([
  ['a person with a used truck', {}, true],
  ['no frame number', { vehicleNo: ' ' }, false],
  ['no phone', { ownerUserPhone: '' }, false],
  ['a company without its licence', { ownerType: company }, false],
  [
    'a company needs no phone',
    { ownerType: company, ownerUserPhone: '', papers: { ...draft.papers, businessLicence: 'b' } },
    true,
  ],
  ['a new car has other papers', { mode: 2 }, false],
  ['an owner of a kind that we do not know', { ownerType: { code: 7, name: '其他' } }, false],
])('checks whether an application is complete: %s', (_name, change, complete) => {
  expect(isComplete({ ...draft, ...change })).toBe(complete);
});

test.each<[Partial<Draft>, string]>([
  [{ vehicleNo: 'VIN-1', ownerUserPhone: '1' }, '车架号只包含数字字母'],
  [{ ownerUserPhone: '1380000000' }, '请输入正确的手机号'],
  [{ ownerUserPhone: '23800000001' }, '请输入正确的手机号'],
  [{ ownerUserPhone: '1', ownerType: company }, ''],
])('checks the VIN and the phone number in an application: %j', (change, fault) =>
  expect(faultOf({ ...draft, ...change })).toBe(fault),
);

test('submits the VIN in upper case, and a new car without a plate number', () => {
  const { vehicleInfo } = applicationBody({ ...draft, carNo: undefined, vehicleNo: 'lzg7a' }, {});
  expect(vehicleInfo).toMatchObject({ plateNumber: undefined, vehicleNo: 'LZG7A' });
});

test('submits only the business licence after the owner changed from a person to a company', () => {
  const papers = { ...draft.papers, businessLicence: 'b' };
  const { vehicleInfo } = applicationBody({ ...draft, ownerType: company, papers }, { engineNo: 'E' });
  expect(vehicleInfo).toMatchObject({ ownerCertFrontFile: 'b', ownerCertOtherFile: '', engineNo: 'E', carType: 3 });
  expect(papersOf({ ownerType: 2, ownerCertFrontFile: 'b' })).toMatchObject({ businessLicence: 'b' });
});

test('submits a quotation with null for each type of insurance that was not requested', () => {
  const payload = { baseQuotation: { applyTransactionNo: '7' }, mandatoryInsurance: null, other: 1 };
  const cover = { insuranceName: '交强险', sumInsured: 1 };
  const file = { localId: 'q', localFileName: 'q.pdf' };
  expect(quotationBody(payload, { forceSelecteds: [cover], appendSelecteds: [] }, 'N1', file)).toEqual({
    other: 1,
    baseQuotation: { applyTransactionNo: '7', quotationNo: 'N1', quotationFileId: 'q', fileDTOS: [file] },
    mandatoryInsurance: { eachInsurancePriceDTOS: [cover] },
    businessInsurance: null,
    appendInsurance: null,
  });
});

test('issues a policy for each quoted type of insurance, but only after every policy has a file', () => {
  const payload = { baseQuotation: {}, mandatoryInsurance: { price: 1 }, businessInsurance: { price: 2 } };
  const [first, second, ...more] = policiesOf(payload);
  expect(more).toEqual([]);
  const files = ['a', 'b'].map((localId) => ({ localId, localFileName: '' }));
  const whole = { ...first, files, policyNo: 'P1' };
  expect([canTake([]), canTake([whole, second]), canTake([whole])]).toEqual([false, false, true]);
  expect(takingBody(payload, [whole]).mandatoryInsurance).toMatchObject({
    price: 1,
    policyNo: 'P1',
    policyFileId: 'a|b|',
  });
});
