/*
 * Takes a company's vehicle insurance application from submission through quotation and payment to
 * the policy. The applications are kept in a list per sandbox, while premiums and payment orders
 * are in the shared premium data, linked by applyNo and payOrderNo. The state that users see is
 * worked out on reading, from the saved state and the payment. The insurer works on the same
 * objects, through callbacks that save a quotation or policies in the application. A quotation
 * creates the premium, and from then on the company can't change the content.
 */
import { ago, type Data, now, perSandbox, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse } from './handlers';
import { type InsuranceApplication } from './insurance';
import { carTypes, quotationSample } from './insuranceSamples';
import { addPolicy, paymentOf, premiumDataOf } from './premiums';
import { createPremium, factoringChannelName, frameNumberOf } from './premiumSamples';

/** An insurance application that a company has submitted, and its progress. */
type CompanyApplication = {
  /**
   * Links the application to its premium, so it has to stay the same when the content is replaced.
   */
  applyNo: string;
  enterpriseId: string;
  createTime: string;
  /**
   * The saved state: the name of a main state or the number of a step. Payments don't update it,
   * so use recordOf to get the current one.
   */
  state: string | number;
  /**
   * The submitted request body without the application numbers. PaymentVoucher later adds the
   * vouchers here.
   */
  sentFields: Row;
  /** Set once a user who is logged in as the insurer has submitted a quotation. */
  quotation?: Row;
  /**
   * Set by savePolicies. Once this is present, a paid application counts as 10 and no longer as
   * TO_BE_INSURED.
   */
  policies?: Row;
};

/**
 * queryCommonData returns these as the state options. Numeric keys come first there, in ascending
 * order, because JavaScript orders object keys that way.
 */
const stateNames: Record<string, string> = {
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
const mainStates: Record<string, string> = {
  1: 'TO_BE_QUOTATION',
  2: 'TO_BE_QUOTATION',
  9: 'TO_BE_QUOTATION',
  10: 'TO_BE_INSURED',
  13: 'TO_BE_INSURED',
};

/**
 * The keys are the parts of an insuranceType code, which recordOf splits at the underscore.
 */
const groupNames: Record<string, string> = { MANDATORY: '交强险', BUSINESS: '商业险', APPEND: '附加险' };
/**
 * The ids are strings and are compared strictly, so a selection that contains the number 1 would
 * match no type. The amounts are defaults to offer; premiums are calculated from the submitted
 * amounts.
 */
const insuranceTypes = [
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

/**
 * Used for the sample applications and for vehicles found by a search. The insurer's view and the
 * detail also fall back on ownerCertFrontFile if the submitted vehicle has none.
 */
const photos = {
  vehicleFrontFileId: 'document_identification-card_blue',
  vehicleBackFileId: 'document_truck_blue',
  ownerCertFrontFile: 'document_seal-check_orange',
};
/**
 * For example, 'hold' gives holdRefType, holdRefId and holdRefName. Type 2 is a company, and 1 is
 * a person.
 */
const createPartyFields = (role: string) => ({
  [`${role}RefType`]: 2,
  [`${role}RefId`]: '2001',
  [`${role}RefName`]: '顺达物流有限公司',
});
const createApplication = (
  applyNo: string,
  state: string | number,
  daysAgo: number,
  plateNumber: string,
): CompanyApplication => ({
  applyNo,
  state,
  enterpriseId: '2001',
  createTime: ago(daysAgo, 'day'),
  sentFields: {
    ...createPartyFields('owner'),
    ...createPartyFields('insured'),
    ...createPartyFields('hold'),
    applyRefName: '顺达物流有限公司',
    insuranceType: 'MANDATORY_BUSINESS',
    insuranceDTOS: [
      { insuranceTypeId: '1', insuredAmount: 200000 },
      { insuranceTypeId: '3', insuredAmount: 1500000 },
    ],
    vehicleDTO: { ...photos, plateNumber, vehicleNo: frameNumberOf(plateNumber, applyNo), carType: 1 },
  },
});

/**
 * Handlers insert into this array and change its objects in place, so a sandbox has to get the
 * same array each time. The entries run from newest to oldest, as the list request doesn't sort.
 * Premiums are looked up by these numbers, so a renumbered entry loses any premium recorded under
 * its old number.
 */
const applicationsOf = perSandbox(() => [
  createApplication('BX5301122001', 'TO_BE_QUOTATION', 0, '云AD5821'),
  createApplication('BX5301120901', 13, 2, '云AK6010'),
  createApplication('BX5301120902', 13, 2, '云AK6018'),
  createApplication('BX5301112803', 13, 3, '云AK6011'),
  createApplication('BX5301121502', 1, 4, '云AF9036'),
  createApplication('BX5301120903', 13, 5, ''),
  createApplication('BX5301111204', 'CANCEL', 41, ''),
]);
const getOwnApplications = ({ data, enterprise }: Call) =>
  applicationsOf(data).filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId);
/**
 * Another company's application is refused in the same way as one that doesn't exist, because the
 * search covers just the company's own.
 */
const findApplication = (call: Call, applicationNo: unknown) =>
  getOwnApplications(call).find(({ applyNo }) => applyNo === applicationNo) ?? refuse('申请不存在');

/** Returns the selected insurance types of one group, with their insured amounts. */
const coverageOf = (selectedTypes: Row[], group: string) =>
  selectedTypes.flatMap(({ insuranceTypeId, insuredAmount }) => {
    // With types 1 and 3 selected, BUSINESS yields type 3 with the submitted 1500000, not its
    // default of 2000000. An unknown type is skipped, and a missing amount counts as 0.
    const type = insuranceTypes.find(({ id, insuranceType }) => id === insuranceTypeId && insuranceType.code === group);
    return type ? [{ insuranceName: type.insuranceName, sumInsured: Number(insuredAmount ?? 0) }] : [];
  });

function recordOf(data: Data, { applyNo, createTime, sentFields, ...application }: CompanyApplication) {
  // parties holds the remaining submitted fields, such as the names of owner and holder, and any
  // vouchers. It is spread first in the result so that a submitted field can't replace a computed
  // one of the same name.
  const { vehicleDTO, insuranceDTOS: _, insuranceType, ...parties } = sentFields as Row & { vehicleDTO: Row };
  // MANDATORY_BUSINESS is shown as 交强险+商业险.
  const code = String(insuranceType);
  const { premiums, orders } = premiumDataOf(data);
  const premium = premiums.find((other) => other.applyNo === applyNo);
  const order = orders.find(({ payOrderNo }) => payOrderNo === premium?.payOrderNo);
  // Stays undefined as long as there is no order, so the saved state is used below.
  const paymentState = order && paymentOf(data, order).payState.code;
  // Once the premium is paid, the application waits for the insurer.
  const paidState = application.policies ? 10 : 'TO_BE_INSURED';
  // Payment outranks the saved state, which is still 13 after the company has paid. A paid order
  // gives TO_BE_INSURED, or 10 once there are policies, and an order in WAIT_AUDIT gives
  // AGENCY_PROCESSING.
  const state =
    paymentState === 'PAYED' ? paidState : paymentState === 'WAIT_AUDIT' ? 'AGENCY_PROCESSING' : application.state;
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
        .map((group) => groupNames[group])
        .join('+'),
    },
    applyState: { code: state, name: stateNames[state] },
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
 * Without a premium, the total and the coverage lists are absent and paymentDTO is undefined.
 * applyTotalAmount leaves out the vessel tax of 480 that addQuotation includes in the total, so
 * 15460 becomes 14980.
 */
function detailOf(call: Call) {
  const application = findApplication(call, call.params.applyNo);
  const { premiums, orders } = premiumDataOf(call.data);
  const premium = premiums.find(({ applyNo }) => applyNo === application.applyNo);
  const order = orders.find(({ payOrderNo }) => payOrderNo === premium?.payOrderNo);
  const { vehicleDTO, insuranceDTOS } = application.sentFields as { vehicleDTO: Row; insuranceDTOS: Row[] };
  const applyResponse = recordOf(call.data, application);
  return {
    ...(premium && {
      allTotalAmount: premium.totalAmount,
      mandatoryInsurance: coverageOf(insuranceDTOS, 'MANDATORY'),
      businessInsurance: coverageOf(insuranceDTOS, 'BUSINESS'),
      appendInsurance: null,
    }),
    applyResponse: { ...applyResponse, applyState: { code: applyResponse.applyState.code } },
    vehicleDTO: { ownerCertFrontFile: photos.ownerCertFrontFile, ...vehicleDTO },
    insuranceTypeDTOS: insuranceDTOS.map(({ insuranceTypeId, insuredAmount }) => {
      const type = insuranceTypes.find(({ id }) => id === insuranceTypeId);
      // The undefined id hides the one spread from the type, which is sent as insuranceTypeId
      // instead. If the type is unknown, the spread adds nothing and the submitted values remain.
      return { ...type, id: undefined, insuranceTypeId, insuredAmount };
    }),
    paymentDTO: premium && {
      ...premium,
      applyTotalAmount: premium.totalAmount - 480,
      ...(order && { ...paymentOf(call.data, order), payVoucherFileIds: application.sentFields.vouchers ?? [] }),
    },
  };
}

/**
 * Saves the quotation that a user has submitted as the insurer. From then on, the application has a price and waits for
 * payment.
 */
function addQuotation(data: Data, application: CompanyApplication, quotation: Row) {
  const { premiums } = premiumDataOf(data);
  application.quotation = quotation;
  // Keeps one premium per application. A further quotation replaces the saved one above but
  // changes neither the premium nor the state.
  if (premiums.some(({ applyNo }) => applyNo === application.applyNo)) return;
  const { vehicleDTO, insuranceDTOS, holdRefName, holdRefType } = application.sentFields as Row & { vehicleDTO: Row };
  // A group with no selected types costs 0, as the sum starts there. In the sample applications,
  // MANDATORY costs 200000 × 0.0224 = 4480 and BUSINESS 1500000 × 0.007 = 10500.
  const calculatePremium = (group: string, rate: number) =>
    Math.round(coverageOf(insuranceDTOS as Row[], group).reduce((sum, { sumInsured }) => sum + sumInsured * rate, 0));
  const amounts = {
    forceAmount: calculatePremium('MANDATORY', 0.0224),
    vesselTax: 480,
    businessAmount: calculatePremium('BUSINESS', 0.007),
    appendAmount: calculatePremium('APPEND', 0.002),
  };
  // Adds up whatever amounts contains, here 4480 + 480 + 10500 + 0 = 15460. A field added to
  // amounts therefore raises the price.
  const totalAmount = Object.values(amounts).reduce((sum, amount) => sum + amount);
  // The fields after the first spread replace those of the same name from createPremium, so the
  // premium carries the application's own company, vehicle and time.
  premiums.unshift({
    ...createPremium(application.applyNo, String(vehicleDTO.plateNumber ?? ''), 0, totalAmount, 0),
    ...amounts,
    enterpriseId: application.enterpriseId,
    vehicleNo: vehicleDTO.vehicleNo,
    createTime: application.createTime,
    holdRefName,
    holdRefType,
  });
  // Now waiting for payment. The insurer sees this step as 5.
  application.state = 13;
}

/**
 * The insurer's code for each state. While a payment is being processed, the code is 2, so the insurer can neither
 * change the quotation nor issue the policy.
 */
const insurerStates: Record<string, number> = {
  TO_BE_QUOTATION: 0,
  AGENCY_PROCESSING: 2,
  13: 5,
  TO_BE_INSURED: 7,
  10: 10,
};

/**
 * Returns the companies' applications that the insurer can see: those awaiting a quotation, those that the insurer has
 * quoted, and paid ones.
 */
export const getCompanyApplicationsForInsurer = (data: Data): InsuranceApplication[] =>
  applicationsOf(data)
    .map((application) => ({
      application,
      record: recordOf(data, application),
      state: insurerStates[recordOf(data, application).applyState.code],
    }))
    .filter(({ application, state }) => application.quotation || [0, 7, 10].includes(state))
    .map(({ application, record, state }) => {
      const { vehicleDTO, insuranceDTOS, ...parties } = application.sentFields as Row & {
        vehicleDTO: Row;
        insuranceDTOS: Row[];
      };
      // In state 0 the quotation is empty, as nothing has been quoted yet. An application with
      // another state but no saved quotation, whose premium didn't come from addQuotation, gets
      // quotationSample. oldOrNew is 1 with a plate number and 2 without.
      return {
        applyTransactionNo: application.applyNo,
        userId: '',
        createTime: application.createTime,
        state,
        vehicle: {
          ownerCertFrontFile: photos.ownerCertFrontFile,
          ownerCertOtherFile: photos.ownerCertFrontFile,
          ...vehicleDTO,
          oldOrNew: vehicleDTO.plateNumber ? 1 : 2,
          vehicleFrontFile: vehicleDTO.vehicleFrontFileId,
          vehicleOtherFile: vehicleDTO.vehicleBackFileId,
          ownerType: parties.ownerRefType,
        },
        quotation: application.quotation ?? (state ? quotationSample : {}),
        policies: application.policies ?? {},
        companyApplication: {
          summary: {
            insuranceType: record.insuranceType,
            holderType: { code: parties.holdRefType, name: Number(parties.holdRefType) === 1 ? '个人' : '企业' },
            holderName: parties.holdRefName,
            holderEnterpriseName: parties.holdRefName,
            holderPhone: parties.holdRefPhone,
            enterpriseName: parties.applyRefName,
          },
          coverage: {
            forceSelecteds: coverageOf(insuranceDTOS, 'MANDATORY'),
            businessSelecteds: coverageOf(insuranceDTOS, 'BUSINESS'),
            appendSelecteds: coverageOf(insuranceDTOS, 'APPEND'),
          },
          // Holds on to the application in the sandbox's list, not a copy, so the company sees the
          // quotation at its next request.
          saveQuotation: (quotation) => addQuotation(data, application, quotation),
          savePolicies(policies) {
            application.policies = policies;
            // recordOf doesn't return the enterpriseId, so it is added here. The record was built
            // with this list and still has the state from before the policies were saved.
            addPolicy(data, { ...record, enterpriseId: application.enterpriseId }, policies);
          },
        },
      };
    });

/** Adds an application, or replaces the content of one that has no quotation yet. */
function submitApplication(call: Call) {
  const { applyNo, applyTransactionNo, ...sentFields } = call.body as Row;
  // An application without insurance types would have nothing to calculate a premium from. An
  // absent list is refused like an empty one.
  if (!(sentFields.insuranceDTOS as Row[] | undefined)?.length) refuse('请选择险种');
  // A number that isn't among the company's applications is refused, not taken for a new
  // application.
  const existingApplication =
    applyNo || applyTransactionNo ? findApplication(call, applyNo || applyTransactionNo) : undefined;
  // The premium was calculated from the submitted content, so that content must not change
  // afterwards. For a new application the comparison is with undefined, which no premium with an
  // applyNo matches.
  if (premiumDataOf(call.data).premiums.some((premium) => premium.applyNo === existingApplication?.applyNo))
    refuse('该申请已报价，请刷新后重试');
  // Changes the object in place, so its number, company and position in the list stay the same.
  // sentFields is replaced as a whole. A cancelled application without a premium goes back to
  // waiting for a quotation.
  if (existingApplication)
    return void Object.assign(existingApplication, { sentFields, state: 'TO_BE_QUOTATION', createTime: now() });
  const { enterpriseId } = call.enterprise;
  const newApplication = {
    applyNo: `BX${call.data.nextId()}`,
    enterpriseId,
    createTime: now(),
    state: 'TO_BE_QUOTATION',
    sentFields,
  };
  applicationsOf(call.data).unshift(newApplication);
}

/**
 * Frame numbers are made before the filter runs, because a search by vehicleNo looks at them.
 * Without a search text, the company's cars are all returned.
 */
const createVehicleSearchHandler =
  (field: 'plateNumber' | 'vehicleNo') =>
  ({ data, enterprise, params }: Call) =>
    data.cars
      .filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId)
      .map(({ carNo }) => ({
        plateNumber: carNo,
        vehicleNo: frameNumberOf(carNo, ''),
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
export const factoringApplicationHandlers: Handlers = {
  ...handlersFor('logisticsInsuranceApi', {
    // The first ten characters of now() are the date, so the count needs createTime in the same
    // format. The amount adds up the company's transactions through the factoring channel and is 0
    // if there are none.
    getAppStatics: (call) => ({
      todayApplyCount: getOwnApplications(call).filter(({ createTime }) => createTime.startsWith(now().slice(0, 10)))
        .length,
      agencyApplyAmount: premiumDataOf(call.data)
        .transactions.filter(({ customerId }) => customerId === call.enterprise.enterpriseId)
        .filter(({ channelName }) => channelName === factoringChannelName)
        .reduce((sum, { tradeAmount }) => sum + tradeAmount, 0),
    }),
    queryCommonData: ({ params: { className } }) =>
      className === 'ApplyStateEnum' ? Object.entries(stateNames).map(([code, name]) => ({ code, name })) : [],
    pageApplyRecord(call) {
      const { applyStates = '', startTime = '', endTime = '' } = call.params;
      // States are worked out before filtering because a payment can change them. Step 13 is found
      // under TO_BE_INSURED, while states without an entry in mainStates, such as CANCEL, are
      // compared as they are. An empty applyStates finds nothing. Times are compared as strings,
      // with both limits included.
      const rows = getOwnApplications(call)
        .map((application) => recordOf(call.data, application))
        .filter(({ applyState: { code } }) => applyStates.split(',').includes(mainStates[code] ?? String(code)))
        .filter(({ createTime }) => createTime >= startTime && (!endTime || createTime <= endTime));
      return paginate(rows, call.params);
    },
    queryAppApplyDetail: detailOf,
    listInsuranceTypes: ({ caller }) => caller && insuranceTypes,
    submitApply: submitApplication,
    modifyInsuranceAndResetQuotation: submitApplication,
    cancelApply: (call) => void (findApplication(call, call.params.applyTransactionNo).state = 'CANCEL'),
    logisticsEnterpriseApprovalApply(call) {
      const { applyTransactionNo, auditState } = call.params;
      // Just the string '2' sends the application on to quotation. Any other value, or none,
      // cancels it.
      findApplication(call, applyTransactionNo).state = auditState === '2' ? 'TO_BE_QUOTATION' : 'CANCEL';
    },
    PaymentVoucher(call) {
      const { payOrderNo, payVouchers } = call.body as Row;
      const orderPremiums = premiumDataOf(call.data).premiums.filter((premium) => premium.payOrderNo === payOrderNo);
      // An order can cover several applications, so each of them gets the vouchers, which detailOf
      // returns as payVoucherFileIds. An order number without premiums changes nothing.
      for (const { applyNo } of orderPremiums) findApplication(call, applyNo).sentFields.vouchers = payVouchers;
    },
    queryByPlatNo: createVehicleSearchHandler('plateNumber'),
    newQueryByVehicleNo: createVehicleSearchHandler('vehicleNo'),
    // The answer is fixed and doesn't depend on the picture.
    ocrCar: ({ caller }) => caller && { vin: 'LZZ5CLSB3NA518806', engineNo: 'WP12460E50', useCharacter: '货运' },
    certificate: ({ caller }) => caller && { vehicleNo: 'LGAG4DY32N3018865', plateNumber: '' },
  }),
};
