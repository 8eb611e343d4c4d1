/*
 * Simulates vehicle insurance from the application to the issued policies. An application starts
 * in state 0; the insurer's steps store a quotation or policies on it and then change `state`,
 * from which lists and details derive what each side sees. The quotation step ends in state 5 and
 * the policy step starts from 7, so a confirmation has to come in between. Applicants see their
 * own records from `applicationsOf`, while the insurer's lists also contain companies'
 * applications, whose results are passed on through callbacks.
 */
import { lists } from '../app/api/tables/lists';

import { type Data, now, perSandbox, type Row } from './data';
import { getCompanyApplicationsForInsurer } from './factoringApplications';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { carTypes, createInsuranceSamples, createPolicy } from './insuranceSamples';
import { type IssuedPolicies } from './premiums';

/** An insurance application and its progress. `state` is the insurer's code. */
export type InsuranceApplication = {
  applyTransactionNo: string;
  userId: string;
  createTime: string;
  /**
   * Decides which insurer lists contain the application and which steps are allowed. The step
   * handlers below move it from 0 or 5 to 5, and from 7 to 10.
   */
  state: number;
  opinion?: string;
  vehicle: Row;
  /**
   * Empty until the insurer quotes. Its fields are spread over the base quotation, so they win
   * over vehicle fields of the same name.
   */
  quotation: Row;
  /**
   * The insurer's request body without `baseQuotation`, returned at the top level of the quotation
   * detail.
   */
  policies: Row;
  /**
   * Only set for a company's application, whose record is in `factoringApplications.ts`. `saveQuotation` and
   * `savePolicies` save the insurer's quotation and policies there.
   */
  companyApplication?: {
    summary: Row;
    /**
     * Takes the place of `defaultCoverage` when the insurer opens this application.
     */
    coverage: Coverage;
    saveQuotation: (quotation: Row) => void;
    savePolicies: (policies: IssuedPolicies) => void;
  };
};
/** The selected insurance types, by group. */
type Coverage = { [group in 'forceSelecteds' | 'businessSelecteds' | 'appendSelecteds']: Row[] };

const insurerStateNames: Record<number, string> = {
  0: '待报价',
  2: '待审核',
  5: '待确认',
  7: '已确认',
  10: '已投保',
  12: '审核拒绝',
  20: '已取消',
};
/** The code and name that the applicant sees for each of the insurer's states. */
const applicantStates: Record<number, [code: number, name: string]> = {
  0: [1, '审核中'],
  5: [4, '已报价'],
  7: [4, '已确认'],
  10: [5, '已投保'],
  12: [3, '已拒绝'],
  20: [6, '已取消'],
};
/**
 * State 7, for example, becomes code 4 with the name 已确认. State 5 has the same code, so only the
 * name tells the two apart.
 */
const applicantStateOf = ({ state }: InsuranceApplication) => {
  const [code, name] = applicantStates[state];
  return { code, name };
};

const ownerTypes = [
  { code: 1, name: '个人' },
  { code: 2, name: '企业' },
];
/**
 * Compares codes as text, because a form may send "2" where the table has 2. An unknown or absent
 * code gives null.
 */
const findByCode = (rows: { code: number; name: string }[], code: unknown) =>
  rows.find((row) => String(row.code) === String(code)) ?? null;

const applicationsOf = perSandbox(createInsuranceSamples);
/** Returns the applications that the insurer sees: those of drivers and vehicle owners, and those of companies. */
const getInsurerApplications = (data: Data) =>
  [...applicationsOf(data), ...getCompanyApplicationsForInsurer(data)].sort((a, b) =>
    b.createTime.localeCompare(a.createTime),
  );
/**
 * Searches companies' applications too, so a handler for applicants must check the owner itself.
 * Steps that carry the number in their body pass it as the second argument.
 */
function applicationOf({ data, params }: Call, transactionNo = params.applyTransactionNo) {
  return (
    getInsurerApplications(data).find((application) => application.applyTransactionNo === transactionNo) ??
    refuse('没有这条申请')
  );
}

/**
 * Refuses before anything is stored if the vehicle number or the owner's name is empty. The new
 * record goes to the front, because the applicant's list is paged in stored order, without
 * sorting.
 */
function applyForInsurance({ data, caller, body }: Call) {
  const { vehicleInfo } = body as { vehicleInfo: Row };
  if (!vehicleInfo.vehicleNo || !vehicleInfo.ownerUserName) refuse('请填写车辆和车主信息');
  applicationsOf(data).unshift({
    applyTransactionNo: `BX${data.nextId()}`,
    userId: caller.userId,
    createTime: now(),
    state: 0,
    vehicle: vehicleInfo,
    quotation: {},
    policies: {},
  });
}

const defaultCoverage: Coverage = {
  forceSelecteds: [{ insuranceName: '机动车交通事故责任强制保险', sumInsured: 200000 }],
  businessSelecteds: [
    { insuranceName: '机动车损失保险', sumInsured: 320000 },
    { insuranceName: '第三者责任保险', sumInsured: 2000000 },
  ],
  appendSelecteds: [],
};
const coverageOf = ({ companyApplication }: InsuranceApplication) => companyApplication?.coverage ?? defaultCoverage;

/**
 * Returns the handler for a list that shows the insurer only applications in these states. The insurer can filter it
 * further.
 */
const createInsurerListHandler =
  (...states: number[]) =>
  (call: Call) => {
    // `auditState` can only narrow the fixed states: a list created for 7 is empty when asked for
    // 5. Times are compared as text, which needs the same format on both sides. Both limits are
    // inclusive, and an empty one doesn't restrict the list.
    const { auditState, startTime = '', endTime = '' } = call.params;
    const rows = getInsurerApplications(call.data)
      .filter(({ state }) => call.caller && states.includes(state) && (!auditState || String(state) === auditState))
      .filter(({ createTime }) => createTime >= startTime && (!endTime || createTime <= endTime))
      .map((application) => ({
        insuranceType: { name: '交强险+商业险' },
        ...baseQuotationOf(call, application),
        createTime: application.createTime,
      }));
    return paginate(rows, call.params);
  };

/**
 * The order of the spreads matters: the vehicle comes first, so that objects such as `ownerType`
 * replace its raw codes, then a company's summary, and the quotation last.
 */
function baseQuotationOf({ data }: Call, { vehicle, quotation, state, ...application }: InsuranceApplication) {
  const applicant = data.people.find(({ userId }) => userId === application.userId);
  // Type 1 puts the owner's name in `holderName`; any other type puts it in
  // `holderEnterpriseName`. The field that doesn't apply stays empty.
  const isPrivateOwner = String(vehicle.ownerType) === '1';
  return {
    ...vehicle,
    applyTransactionNo: application.applyTransactionNo,
    applyTime: application.createTime,
    auditState: { code: state, name: insurerStateNames[state] },
    oldOrNew: { code: vehicle.oldOrNew },
    ownerType: findByCode(ownerTypes, vehicle.ownerType),
    holderType: findByCode(ownerTypes, vehicle.ownerType),
    holderName: isPrivateOwner ? vehicle.ownerUserName : '',
    holderEnterpriseName: isPrivateOwner ? '' : vehicle.ownerUserName,
    holderPhone: vehicle.ownerUserPhone || applicant?.wholeMobile,
    enterpriseName: '顺达物流有限公司',
    ...application.companyApplication?.summary,
    ...quotation,
  };
}

/** Returns a handler that records a step by the insurer. What the applicant sees depends on the new state. */
const createInsurerStepHandler =
  (allowedStates: number[], newState: number, save: (application: InsuranceApplication, body: Row) => void) =>
  (call: Call) => {
    const body = call.body as Row & { baseQuotation: Row };
    const application = applicationOf(call, String(body.baseQuotation.applyTransactionNo));
    // Checked before `save`, so a refused step changes nothing. A policy submitted twice is
    // refused the second time, because the state is then 10 instead of 7. Reading `caller` makes
    // the step require a login.
    if (!call.caller || !allowedStates.includes(application.state)) refuse('申请状态已变化，请刷新后重试');
    save(application, body);
    application.state = newState;
  };

/**
 * Doesn't read an uploaded file. The number consists of PDAA, the first four characters of `now()`
 * and the last eight digits of the clock: 1735689600123 ends in 89600123.
 */
const createPolicyOcrResult = () => createPolicy(`PDAA${now().slice(0, 4)}${String(Date.now()).slice(-8)}`);

/** Vehicle insurance: drivers and vehicle owners apply, and an insurer quotes and issues the policies. */
export const insuranceHandlers: Handlers = {
  ...handlersFor('common', {
    getDictByClassName: ({ params: { className } }) =>
      ({ CarTypeEnum: carTypes, OwnerTypeEnum: ownerTypes })[className ?? ''] ?? [],
  }),
  ...handlersFor('insurance', {
    queryByPlateNo({ data, caller, params: { plateNo } }) {
      // `caller` is read only to require a login. Cars of all companies are searched, and an
      // unknown plate gives null instead of a refusal.
      const car = data.cars.find(({ carNo }) => caller && carNo === plateNo);
      const enterprise = data.enterprises.find(({ enterpriseId }) => enterpriseId === car?.enterpriseId);
      return car ? { enterpriseId: enterprise?.enterpriseId, enterpriseName: enterprise?.entName } : null;
    },
    applyInsurance: applyForInsurance,
    [routeOf(lists.insurance.pageApply)]: ({ data, caller, params }: Call) =>
      paginate(
        applicationsOf(data)
          .filter(({ userId }) => userId === caller.userId)
          .map((application) => ({
            applyTransactionNo: application.applyTransactionNo,
            plateNumber: application.vehicle.plateNumber ?? '',
            vehicleNo: application.vehicle.vehicleNo,
            createTime: application.createTime,
            auditState: applicantStateOf(application),
          })),
        params,
      ),
    applicationInsuranceDetail(call) {
      const application = applicationOf(call);
      // Another user's application gets the same refusal as a number that doesn't exist.
      if (application.userId !== call.caller.userId) refuse('没有这条申请');
      const { vehicle, createTime, opinion } = application;
      return {
        ...vehicle,
        platNumber: vehicle.plateNumber, // sic
        createTime,
        opinion,
        auditState: applicantStateOf(application),
        carType: findByCode(carTypes, vehicle.carType),
        ownerType: findByCode(ownerTypes, vehicle.ownerType),
        applyUserName: call.caller.name,
        applyUserPhone: call.caller.wholeMobile,
        enterpriseName: '顺达物流有限公司',
      };
    },

    [routeOf(lists.insurance.applicationsToQuote)]: createInsurerListHandler(0),
    [routeOf(lists.insurance.quotationsDone)]: createInsurerListHandler(2, 5, 7, 10, 12, 20),
    [routeOf(lists.insurance.applicationsToInsure)]: createInsurerListHandler(7),
    [routeOf(lists.insurance.insuredApplications)]: createInsurerListHandler(10),
    appQuotationDetail(call) {
      const application = applicationOf(call);
      const { forceSelecteds, businessSelecteds, appendSelecteds } = coverageOf(application);
      // Covers quoted, confirmed and insured applications. In states 0, 2, 12 and 20, all three
      // groups are null, as is an empty group in any state, such as the additional insurance of
      // `defaultCoverage`.
      const showsCoverage = application.state >= 5 && application.state <= 10;
      const toCoverageReply = (coverage: Row[]) =>
        showsCoverage && coverage.length ? { eachInsurancePriceDTOS: coverage } : null;
      return {
        baseQuotation: call.caller && baseQuotationOf(call, application),
        mandatoryInsurance: toCoverageReply(forceSelecteds),
        businessInsurance: toCoverageReply(businessSelecteds),
        appendInsurance: toCoverageReply(appendSelecteds),
        ...application.policies,
      };
    },
    // Unlike the detail above, this returns the selected types in every state, so the insurer can
    // see them before quoting.
    querySelectedInsurance: (call) => call.caller && coverageOf(applicationOf(call)),
    companyAtOnceQuotation: createInsurerStepHandler([0, 5], 5, (application, body) => {
      // Keeps just these three fields. Because state 5 is allowed as well, a new quotation can
      // replace the previous one until the state moves on.
      const { quotationNo, quotationFileId, fileDTOS } = body.baseQuotation as Row;
      application.quotation = { quotationNo, quotationFileId, fileDTOS };
      application.companyApplication?.saveQuotation(application.quotation);
    }),
    companyAtOnceTakePolicy: createInsurerStepHandler([7], 10, (application, { baseQuotation: _, ...policies }) => {
      // Stored on the application for its detail, then handed to the company's record if there is
      // one.
      application.policies = policies;
      application.companyApplication?.savePolicies(policies as IssuedPolicies);
    }),
    companyOcrPdfPolicy: createPolicyOcrResult,
    companyOcrPdfPolicyPdf: createPolicyOcrResult,
  }),
};
