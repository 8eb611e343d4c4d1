import type { ServerReply } from '@/app/request';
import type { CertificationProgress } from '@/app/stores';
import type { PictureName } from '@/images';

type StepInfo = { title: string; doneIcon: PictureName; pendingIcon: PictureName };

export type StepProps = {
  /**
   * Submits the step with `sendRequest`. Calls `onComplete` if the step is complete, or returns the reply if it is not.
   * The step may be complete even if this submission was refused or got no reply.
   */
  submitStep: <Data>(
    sendRequest: () => Promise<ServerReply<Data>>,
    onComplete: (reply: ServerReply<Data>) => unknown,
  ) => Promise<ServerReply | undefined>;
  goToNextStep: () => unknown;
  /** The company that will certify the user. */
  enterpriseId?: string;
};

/** The steps that the wizard supports, keyed by the platform's codes. */
const supportedSteps = {
  entCheck: { title: '企业入驻', doneIcon: 'iconEnterpriseCertiBlue', pendingIcon: 'iconEnterpriseCertiBlue' },
  selfCheck: { title: '实名认证', doneIcon: 'iconUserCertiBlue', pendingIcon: 'iconUserCertiGray' },
  driverCheck: { title: '司机认证', doneIcon: 'iconDriverCertiBlue', pendingIcon: 'iconDriverCertiGray' },
  carCheck: { title: '添加车辆', doneIcon: 'iconCarCertiBlue', pendingIcon: 'iconCarCertiGray' },
} satisfies Record<string, StepInfo>;

type StepCode = keyof typeof supportedSteps;
const isSupported = (code?: string): code is StepCode => code !== undefined && Object.hasOwn(supportedSteps, code);

/** Returns the certification steps in order, each with its progress. The first step in `need_do` is the current one. */
export function stepsOf({ all_process = [], need_do = [] }: CertificationProgress) {
  const codes = all_process.map(({ checkCode }) => checkCode).filter(isSupported);
  const currentIndex = Math.max(0, codes.indexOf(need_do[0]?.checkCode as StepCode));
  return codes.map((code, index) => {
    const status = index < currentIndex ? 'done' : index === currentIndex ? 'doing' : 'willdo';
    return {
      title: supportedSteps[code].title,
      icon: supportedSteps[code][status === 'willdo' ? 'pendingIcon' : 'doneIcon'],
      status,
    } as const;
  });
}
