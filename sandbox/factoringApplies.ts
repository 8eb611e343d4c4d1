/*
 * Handles a company's requests for vehicle insurance and gives the insurer a view of the same
 * applications. submit puts an application into the sandbox's list, quote adds its premium to the
 * shared premium data, and savePolicies stores the policies. A payment isn't written back to the
 * application: recordOf finds the order through the premium and lets its payment state override
 * the saved state. Company and insurer both get their states through recordOf, so they agree on
 * how far an application has come.
 */
import dayjs from 'dayjs';

import { type Data, now, perSandbox, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse } from './handlers';
import { type InsuranceApplication } from './insurance';
import { carTypes, quotation } from './insuranceSamples';
import { addPolicy, paymentOf, premiumDataOf } from './premiums';
import { premiumSample } from './premiumSamples';

/** An insurance application that a company has submitted, and its progress. */
type Applied = {
  /**
   * The key for finding the premium. Resubmitting an application keeps it.
   */
  applyNo: string;
  enterpriseId: string;
  /**
   * Set again when the application is resubmitted, so it is the time of the last submission.
   */
  createTime: string;
  /**
   * Can lag behind what users see: after payment, 13 is still saved here. Code that needs the
   * current state has to call recordOf.
   */
  state: string | number;
  /**
   * What the company submitted, plus the vouchers that PaymentVoucher adds. A resubmission
   * replaces the whole object.
   */
  sent: Row;
  /** Set once a user who is logged in as the insurer has submitted a quotation. */
  quotation?: Row;
  /**
   * Their presence is what moves a paid application on to 10.
   */
  policies?: Row;
};

/**
 * Each state that recordOf can return needs an entry here, or its name in the reply is undefined.
 */
const states: Record<string, string> = {
  TO_BE_QUOTATION: '待报价',
  TO_BE_INSURED: '待投保',
  AGENCY_PROCESSING: '保理处理中',
  AGENCY_REJECT: '保理拒绝',
  CANCEL: '已取消',
  1: '待审核',
  2: '审核中',
  4: '报价拒绝',
  9: '报价已过期',
  10: '已投保',
  13: '待支付',
};
/** The main state that each step belongs to. The app filters the list only by main states. */
const steps: Record<string, string> = {
  1: 'TO_BE_QUOTATION',
  2: 'TO_BE_QUOTATION',
  9: 'TO_BE_QUOTATION',
  10: 'TO_BE_INSURED',
  13: 'TO_BE_INSURED',
};

const groups: Record<string, string> = { MANDATORY: '交强险', BUSINESS: '商业险', APPEND: '附加险' };
/**
 * coversOf finds a type by its string id and its group code, so an id has to be unique and must
 * keep its type, '1' and not 1.
 */
const types = [
  ['1', '机动车交通事故责任强制保险', 200000, 'MANDATORY'],
  ['2', '机动车损失保险', 320000, 'BUSINESS'],
  ['3', '第三者责任保险', 2000000, 'BUSINESS'],
  ['4', '车上货物责任险', 500000, 'APPEND'],
  ['5', '车轮单独损失险', 20000, 'APPEND'],
].map(([id, insuranceName, defaultGrantAmount, code]) => ({
  id,
  insuranceName,
  defaultGrantAmount,
  insuranceType: { code },
}));

const photos = {
  vehicleFrontFileId: 'photo_identification-card_blue',
  vehicleBackFileId: 'photo_truck_blue',
  ownerCertFrontFile: 'photo_seal-check_orange',
};
/**
 * The role becomes the prefix of the field names: 'owner' gives ownerRefType, ownerRefId and
 * ownerRefName. The 2 marks a company, as in ownerType below.
 */
const party = (role: string) => ({
  [`${role}RefType`]: 2,
  [`${role}RefId`]: '2001',
  [`${role}RefName`]: '顺达物流有限公司',
});
/**
 * The last nine characters of the number complete the vehicleNo: BX2026122001 gives
 * LZGJLDR4026122001, with 17 characters. Sample numbers therefore have to differ within their last
 * nine characters.
 */
const applied = (applyNo: string, state: string | number, days: number, plateNumber: string): Applied => ({
  applyNo,
  state,
  enterpriseId: '2001',
  createTime: dayjs().subtract(days, 'day').format('YYYY-MM-DD HH:mm:ss'),
  sent: {
    ...party('owner'),
    ...party('insured'),
    ...party('hold'),
    applyRefName: '顺达物流有限公司',
    insuranceType: 'MANDATORY_BUSINESS',
    insuranceDTOS: [
      { insuranceTypeId: '1', insuredAmount: 200000 },
      { insuranceTypeId: '3', insuredAmount: 1500000 },
    ],
    vehicleDTO: { ...photos, plateNumber, vehicleNo: `LZGJLDR4${applyNo.slice(-9)}`, carType: 1 },
  },
});

/**
 * submit adds to this array and other handlers change its objects, so a sandbox must get the same
 * array at each call. Keep the entries in descending order of time, since pageApplyRecord returns
 * them in the order of the list.
 */
const bookOf = perSandbox(() => [
  applied('BX2026122001', 'TO_BE_QUOTATION', 0, '云AD5821'),
  applied('BX2026120901', 13, 2, '云A32578'),
  applied('BX2026120902', 13, 2, '云AD7731'),
  applied('BX2026121502', 1, 4, '云AF9036'),
  applied('BX2026120903', 13, 5, ''),
  applied('BX2026112803', 13, 25, '云A86012'),
  applied('BX2026111204', 'CANCEL', 41, ''),
]);
/**
 * Keeps companies apart. Requests from a company look up applications through this function or
 * find, and submit uses bookOf directly just to add one.
 */
const own = ({ data, enterprise }: Call) =>
  bookOf(data).filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId);
/**
 * Refusing here means that callers can change the result without checking for undefined.
 */
const find = (call: Call, no: unknown) => own(call).find(({ applyNo }) => applyNo === no) ?? refuse('申请不存在');

/** Returns the selected insurance types of one group, with their insured amounts. */
const coversOf = (chosen: Row[], group: string) =>
  chosen.flatMap(({ insuranceTypeId, insuredAmount }) => {
    // Types from other groups give an empty array, which flatMap drops. If types 2 and 4 are
    // selected, BUSINESS returns type 2 and APPEND type 4. The default amount isn't used: a
    // missing insuredAmount becomes 0.
    const type = types.find(({ id, insuranceType }) => id === insuranceTypeId && insuranceType.code === group);
    return type ? [{ insuranceName: type.insuranceName, sumInsured: Number(insuredAmount ?? 0) }] : [];
  });

function recordOf(data: Data, { applyNo, createTime, sent, ...one }: Applied) {
  // Vehicle and insurance types are taken out, and the rest goes into the result first. Computed
  // fields such as applyNo and createTime follow, and so win over submitted ones with the same
  // name.
  const { vehicleDTO, insuranceDTOS: _, insuranceType, ...parties } = sent as Row & { vehicleDTO: Row };
  const code = String(insuranceType);
  const { premiums, orders } = premiumDataOf(data);
  const premium = premiums.find((other) => other.applyNo === applyNo);
  // An application leads to its order in two steps: applyNo finds the premium, whose payOrderNo
  // finds the order.
  const order = orders.find(({ payOrderNo }) => payOrderNo === premium?.payOrderNo);
  const payment = order && paymentOf(data, order).payState.code;
  // Once the premium is paid, the application waits for the insurer.
  const paid = one.policies ? 10 : 'TO_BE_INSURED';
  // WAIT_AUDIT shows AGENCY_PROCESSING, and PAYED shows TO_BE_INSURED or, with policies, 10. With
  // another payment state or no order, the saved state is shown, for example 13 after a quotation.
  const state = payment === 'PAYED' ? paid : payment === 'WAIT_AUDIT' ? 'AGENCY_PROCESSING' : one.state;
  return {
    ...parties,
    id: applyNo,
    applyNo,
    applyTransactionNo: applyNo,
    createTime,
    insuranceType: {
      code,
      name: code
        .split('_')
        .map((group) => groups[group])
        .join('+'),
    },
    applyState: { code: state, name: states[state] },
    plateNumber: vehicleDTO.plateNumber,
    vehicleNo: vehicleDTO.vehicleNo,
    carType: carTypes.find(({ code }) => String(code) === String(vehicleDTO.carType)) ?? null,
    ...(premium && {
      quotationId: premium.quotationId,
      payOrderNo: premium.payOrderNo,
      insuranceEnterpriseName: premium.insuranceEnterpriseName,
    }),
  };
}

/**
 * The premium decides how much is returned: without one, there are no totals or coverage lists,
 * and paymentDTO is undefined. The order's payment data and the vouchers are added once there is
 * an order. The 480 taken off the total is the vessel tax from quote, so a change to one has to be
 * made to the other.
 */
function detailOf(call: Call) {
  const one = find(call, call.params.applyNo);
  const { premiums, orders } = premiumDataOf(call.data);
  const premium = premiums.find(({ applyNo }) => applyNo === one.applyNo);
  const order = orders.find(({ payOrderNo }) => payOrderNo === premium?.payOrderNo);
  const { vehicleDTO, insuranceDTOS } = one.sent as { vehicleDTO: Row; insuranceDTOS: Row[] };
  const applyResponse = recordOf(call.data, one);
  return {
    ...(premium && {
      allTotalAmount: premium.totalAmount,
      mandatoryInsurance: coversOf(insuranceDTOS, 'MANDATORY'),
      businessInsurance: coversOf(insuranceDTOS, 'BUSINESS'),
      appendInsurance: null,
    }),
    applyResponse: { ...applyResponse, applyState: { code: applyResponse.applyState.code } },
    vehicleDTO: { ownerCertFrontFile: photos.ownerCertFrontFile, ...vehicleDTO },
    insuranceTypeDTOS: insuranceDTOS.map(({ insuranceTypeId, insuredAmount }) => {
      const type = types.find(({ id }) => id === insuranceTypeId);
      // The type's id is blanked out because insuranceTypeId carries it. Spreading an unknown
      // type, which is undefined, does no harm.
      return { ...type, id: undefined, insuranceTypeId, insuredAmount };
    }),
    paymentDTO: premium && {
      ...premium,
      applyTotalAmount: premium.totalAmount - 480,
      ...(order && { ...paymentOf(call.data, order), payVoucherFileIds: one.sent.vouchers ?? [] }),
    },
  };
}

/**
 * Saves the quotation that a user has submitted as the insurer. From then on, the application has a price and waits for
 * payment.
 */
function quote(data: Data, one: Applied, quotation: Row) {
  const { premiums } = premiumDataOf(data);
  one.quotation = quotation;
  // The quotation above is replaced each time, but the premium is created once. Without this
  // return, a second quotation would add another premium for the same application.
  if (premiums.some(({ applyNo }) => applyNo === one.applyNo)) return;
  const { vehicleDTO, insuranceDTOS, holdRefName, holdRefType } = one.sent as Row & { vehicleDTO: Row };
  // Multiplies each insured amount by the group's share, adds up the results and rounds the sum to
  // a whole number. With types 2 and 3 at their default amounts, BUSINESS costs (320000 + 2000000)
  // × 0.007 = 16240.
  const cost = (group: string, share: number) =>
    Math.round(coversOf(insuranceDTOS as Row[], group).reduce((sum, { sumInsured }) => sum + sumInsured * share, 0));
  const amounts = {
    forceAmount: cost('MANDATORY', 0.0224),
    vesselTax: 480,
    businessAmount: cost('BUSINESS', 0.007),
    appendAmount: cost('APPEND', 0.002),
  };
  // Needs no starting value, as amounts is never empty. With all five types at their defaults, the
  // total is 4480 + 480 + 16240 + 1040 = 22240.
  const totalAmount = Object.values(amounts).reduce((sum, amount) => sum + amount);
  // Later fields win, so amounts and the application's own data replace what premiumSample returns
  // under the same names.
  premiums.unshift({
    ...premiumSample(one.applyNo, String(vehicleDTO.plateNumber ?? ''), 0, totalAmount, 0),
    ...amounts,
    enterpriseId: one.enterpriseId,
    vehicleNo: vehicleDTO.vehicleNo,
    createTime: one.createTime,
    holdRefName,
    holdRefType,
  });
  // Reached just when a premium has been added, so a repeated quotation doesn't set the state back
  // to 13.
  one.state = 13;
}

/**
 * The insurer's code for each state. While a payment is being processed, the code is 2, so the insurer can neither
 * change the quotation nor issue the policy.
 */
const counted: Record<string, number> = { TO_BE_QUOTATION: 0, AGENCY_PROCESSING: 2, 13: 5, TO_BE_INSURED: 7, 10: 10 };

/**
 * Returns the companies' applications that the insurer can see: those awaiting a quotation, those that the insurer has
 * quoted, and paid ones.
 */
export const companyApplications = (data: Data): InsuranceApplication[] =>
  bookOf(data)
    .map((other) => ({
      one: other,
      record: recordOf(data, other),
      state: counted[recordOf(data, other).applyState.code],
    }))
    .filter(({ one, state }) => one.quotation || [0, 7, 10].includes(state))
    .map(({ one, record, state }) => {
      const { vehicleDTO, insuranceDTOS, ...sent } = one.sent as Row & { vehicleDTO: Row; insuranceDTOS: Row[] };
      // A state without an entry in counted, such as CANCEL, is undefined here, and such an
      // application gets this far just because it has a saved quotation. Without a saved
      // quotation, state 0 gets an empty one and paid applications get the imported sample.
      return {
        applyTransactionNo: one.applyNo,
        userId: '',
        createTime: one.createTime,
        state,
        vehicle: {
          ownerCertFrontFile: photos.ownerCertFrontFile,
          ownerCertOtherFile: photos.ownerCertFrontFile,
          ...vehicleDTO,
          oldOrNew: vehicleDTO.plateNumber ? 1 : 2,
          vehicleFrontFile: vehicleDTO.vehicleFrontFileId,
          vehicleOtherFile: vehicleDTO.vehicleBackFileId,
          ownerType: sent.ownerRefType,
        },
        quotation: one.quotation ?? (state ? quotation : {}),
        policies: one.policies ?? {},
        company: {
          summary: {
            insuranceType: record.insuranceType,
            holderType: { code: sent.holdRefType, name: Number(sent.holdRefType) === 1 ? '个人' : '企业' },
            holderName: sent.holdRefName,
            holderEnterpriseName: sent.holdRefName,
            holderPhone: sent.holdRefPhone,
            enterpriseName: sent.applyRefName,
          },
          coverage: {
            forceSelecteds: coversOf(insuranceDTOS, 'MANDATORY'),
            businessSelecteds: coversOf(insuranceDTOS, 'BUSINESS'),
            appendSelecteds: coversOf(insuranceDTOS, 'APPEND'),
          },
          // The parameter hides the imported sample of the same name, so what gets saved is the
          // insurer's input.
          saveQuotation: (quotation) => quote(data, one, quotation),
          savePolicies(policies) {
            // Changes the application in the sandbox's list, so recordOf returns 10 for it from
            // now on if the premium is paid.
            one.policies = policies;
            // The company's id is added because recordOf leaves it out of the record.
            addPolicy(data, { ...record, enterpriseId: one.enterpriseId }, policies);
          },
        },
      };
    });

/** Adds an application, or replaces the content of one that has no quotation yet. */
function submit(call: Call) {
  // The number can arrive under either name. Both are taken out of sent, so the saved content
  // holds no number of its own.
  const { applyNo, applyTransactionNo, ...sent } = call.body as Row;
  if (!(sent.insuranceDTOS as Row[] | undefined)?.length) refuse('请选择险种');
  // With a number, the application must exist and belong to the company, or the call is refused.
  // Without one, this is a new application.
  const known = applyNo || applyTransactionNo ? find(call, applyNo || applyTransactionNo) : undefined;
  // Once there is a premium, its amounts are based on the saved content, so replacing that content
  // would leave a price that doesn't fit.
  if (premiumDataOf(call.data).premiums.some((premium) => premium.applyNo === known?.applyNo))
    refuse('该申请已报价，请刷新后重试');
  // Updates the existing object and returns nothing. The application keeps its number and its
  // place in the list, even though createTime is new.
  if (known) return void Object.assign(known, { sent, state: 'TO_BE_QUOTATION', createTime: now() });
  const { enterpriseId } = call.enterprise;
  const added = { applyNo: `BX${call.data.nextId()}`, enterpriseId, createTime: now(), state: 'TO_BE_QUOTATION', sent };
  // Added at the start, which keeps the newest application at the top of the list.
  bookOf(call.data).unshift(added);
}

/**
 * Returns a handler that searches the company's cars by the given field. vehicleNo is built from
 * carId before the filter, so it can be searched, too. The search finds parts of a number, and an
 * absent parameter finds all the company's cars.
 */
const vehicles =
  (field: 'plateNumber' | 'vehicleNo') =>
  ({ data, enterprise, params }: Call) =>
    data.cars
      .filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId)
      .map(({ carId, carNo }) => ({
        plateNumber: carNo,
        vehicleNo: `LZZ5CLSB3NA51${carId}`,
        carType: carTypes[0],
        ownerType: { code: 2, name: '企业' },
        ownerId: enterprise.enterpriseId,
        ownerUserName: enterprise.entName,
        vehicleFrontFile: photos.vehicleFrontFileId,
        vehicleOtherFile: photos.vehicleBackFileId,
        ownerCertFrontFile: photos.ownerCertFrontFile,
      }))
      .filter((vehicle) => vehicle[field].includes(params[field] ?? ''));

/** Companies' applications for insurance whose premium can be paid by factoring. */
export const factoringApplies: Handlers = {
  ...handlersFor('logisticsInsuranceApi', {
    // Counts applications whose createTime begins with today's date, the first ten characters of
    // now(). A resubmitted application counts as today's. The amount is fixed and doesn't follow
    // the payments.
    getAppStatics: (call) => ({
      todayApplyCount: own(call).filter(({ createTime }) => createTime.startsWith(now().slice(0, 10))).length,
      agencyApplyAmount: 186420.5,
    }),
    queryCommonData: ({ params: { className } }) =>
      className === 'ApplyStateEnum' ? Object.entries(states).map(([code, name]) => ({ code, name })) : [],
    pageApplyRecord(call) {
      const { applyStates = '', startTime = '', endTime = '' } = call.params;
      // Filters by the derived state, so a paid application is found under TO_BE_INSURED although
      // 13 is saved. A step such as 1 is looked up in steps and matches TO_BE_QUOTATION. If
      // applyStates is empty, the result is, too, while an empty start or end time sets no limit.
      const found = own(call)
        .map((other) => recordOf(call.data, other))
        .filter(({ applyState: { code } }) => applyStates.split(',').includes(steps[code] ?? String(code)))
        .filter(({ createTime }) => createTime >= startTime && (!endTime || createTime <= endTime));
      return paginate(found, call.params);
    },
    queryAppApplyDetail: detailOf,
    listInsuranceTypes: ({ caller }) => caller && types,
    submitApply: submit,
    modifyInsuranceAndResetQuotation: submit,
    // Changes the saved state. void keeps the assigned text out of the reply.
    cancelApply: (call) => void (find(call, call.params.applyTransactionNo).state = 'CANCEL'),
    logisticsEnterpriseApprovalApply(call) {
      const { applyTransactionNo, auditState } = call.params;
      // An application that passes, with '2' as a string, moves on to quotation. Other values end
      // it.
      find(call, applyTransactionNo).state = auditState === '2' ? 'TO_BE_QUOTATION' : 'CANCEL';
    },
    PaymentVoucher(call) {
      const { payOrderNo, payVouchers } = call.body as Row;
      const paid = premiumDataOf(call.data).premiums.filter((premium) => premium.payOrderNo === payOrderNo);
      // Several premiums can share one order, so the vouchers are stored with each application.
      // find refuses if one of these belongs to another company, which ends the loop.
      for (const { applyNo } of paid) find(call, applyNo).sent.vouchers = payVouchers;
    },
    queryByPlatNo: vehicles('plateNumber'),
    newQueryByVehicleNo: vehicles('vehicleNo'),
    // Returns the same vehicle data for any picture.
    ocrCar: ({ caller }) => caller && { vin: 'LZZ5CLSB3NA518806', engineNo: 'WP12460E50', useCharacter: '货运' },
    certificate: ({ caller }) => caller && { vehicleNo: 'LGAG4DY32N3018865', plateNumber: '' },
  }),
};
