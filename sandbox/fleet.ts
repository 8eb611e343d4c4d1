/*
 * Lets a driver follow, withdraw or end the tie to a company, and lists the company's vehicles. A
 * driver can be waiting on a join application or on submitted documents, and the status and cancel
 * handlers both look for the application first, so they agree on what is pending.
 */
import { leaveEnterprise, withdrawDriverDocuments } from './data';
import { type Call, handlersFor, refuse } from './handlers';

const pendingApplicationOf = ({ data, caller }: Call) =>
  data.joinApplications.find(({ userId, auditState }) => userId === caller.userId && auditState === 0);
/**
 * Returns a driver's documents while they are under review. If the driver has sent documents more than once, the first
 * decision ends the review.
 */
const pendingDocumentsOf = ({ data, caller }: Call) =>
  caller.certificationState === 1
    ? data.driverDocuments.find(({ userId, state }) => userId === caller.userId && state === 1)
    : undefined;

export const fleetHandlers = handlersFor('fleet', {
  /**
   * The state of the caller's application to a company: 1 = under review, 2 = the driver still has to be certified, 3 =
   * rejected.
   */
  checkApply(call) {
    const { data, caller } = call;
    const driverMembership = data.members.find(({ userId, type }) => userId === caller.userId && type === 'qyyh');
    const pendingApplication = pendingApplicationOf(call);
    // The order matters: a pending application wins over documents under review, and membership
    // counts last. A certified driver with nothing pending gets null.
    const currentRecord =
      pendingApplication ??
      pendingDocumentsOf(call) ??
      (caller.certificationState === 2 ? undefined : driverMembership);
    if (!currentRecord) return null;
    const enterprise = data.enterprises.find(({ enterpriseId }) => enterpriseId === currentRecord.enterpriseId);
    // A state of 0 becomes 2, so a member who has not sent documents is asked to certify. A
    // rejected driver keeps 3.
    return { state: pendingApplication ? 1 : caller.certificationState || 2, enterpriseName: enterprise?.entName };
  },
  cancelApply(call) {
    const { data, caller } = call;
    const pendingApplication = pendingApplicationOf(call);
    const pendingDocuments = pendingDocumentsOf(call);
    if (pendingApplication)
      data.joinApplications = data.joinApplications.filter((application) => application !== pendingApplication);
    else if (pendingDocuments) {
      // A driver with `wasCertified` set stays in the company and loses just the new documents.
      withdrawDriverDocuments(data, caller, pendingDocuments.enterpriseId);
      if (!caller.wasCertified) leaveEnterprise(data, caller, pendingDocuments.enterpriseId, 'qyyh');
    } else refuse('没有待审核的申请');
  },
  quitEnterprise({ data, caller, session, params }) {
    if (!leaveEnterprise(data, caller, params.enterpriseId, session.type)) refuse('您不在该企业中');
  },
  // Without a plate in the request, the empty string matches all of the company's vehicles.
  getEnterpriseCarList: ({ data, enterprise, params: { carNo = '' } }) =>
    data.cars
      .filter((car) => car.enterpriseId === enterprise.enterpriseId && car.carNo.includes(carNo))
      .map(({ carId, carNo: plate }) => ({ carId, carNo: plate })),
});
