import { answers, type Call, refuse } from './answers';
import { leaveEnterprise } from './data';

const pendingOf = ({ data, me }: Call) =>
  data.applications.find(({ userId, auditState }) => userId === me.userId && auditState === 0);

export const fleet = answers('fleet', {
  /** An application that waits for an enterprise; nothing when none does. */
  checkApply(call) {
    const pending = pendingOf(call);
    const enterprise = call.data.enterprises.find(({ enterpriseId }) => enterpriseId === pending?.enterpriseId);
    return pending ? { id: pending.id, state: 1, enterpriseName: enterprise?.entName } : null;
  },
  cancelApply(call) {
    const pending = pendingOf(call) ?? refuse('没有待审核的申请');
    call.data.applications = call.data.applications.filter((one) => one !== pending);
  },
  quitEnterprise({ data, me, session, params }) {
    if (!leaveEnterprise(data, me, params.enterpriseId, session.type)) refuse('您不在该企业中');
  },
  getEnterpriseCarList: ({ data, enterprise, params: { carNo = '' } }) =>
    data.cars
      .filter((car) => car.enterpriseId === enterprise.enterpriseId && car.carNo.includes(carNo))
      .map(({ carId, carNo: plate }) => ({ carId, carNo: plate })),
});
