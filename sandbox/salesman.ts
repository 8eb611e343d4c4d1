import { handlersFor } from './answers';

export const salesman = handlersFor('salesman', {
  /** The caller's permission codes in one of their companies. */
  getEnterpriseAppAuth({ data, me, params: { enterpriseId } }) {
    const isMember = data.members.some(
      (one) => one.userId === me.userId && one.enterpriseId === enterpriseId && one.type === 'qyyg',
    );
    return isMember ? ['logistics_manager', 'logistics_publisher', 'dispatcher'] : [];
  },
});
