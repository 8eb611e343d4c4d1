import { goHome } from '@/app/navigation';

import { OutcomePage } from './parts/OutcomePage';

/** Tells the user that a vehicle's documents are under review. Going back skips the form and opens the home page. */
export const CarCerSubmitted = () => (
  <OutcomePage
    header="申请认证"
    picture="iconWaitingYellowLight"
    title="您的车辆资料已提交审核"
    text="工作人员将在3个工作日内给予答复"
    onBack={() => goHome('CommonUser', 'DriverUser', 'CarOwnerUser')}
  />
);
