import { lazyScreen, type NoParams } from '@/app/navigation';
import type { Amount } from '@/app/utils';
import type { SignRequest } from '@/common/signing/ContractSignWebPage';

import type { CalculatedApply, DriverApply, TrialRequest } from './applications';
import type { DriverBill } from './bills';
import type { MyApply } from './driverRecords';
import type { FactoringApply } from './parts/FactoringApplyItem';

type Loan = { applyNo?: string; fromScreen?: string; isPayFor?: boolean; repayStatusName?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    LendivaHome: NoParams;
    RequestAgreementScreen: { isFirstSubmit?: boolean; applyInfo?: TrialRequest };
    LendivaSubmitApply: { applyInfo: CalculatedApply };
    LendivaRepaymentDetailed: {
      applyInfo: Pick<CalculatedApply, 'applyAmount' | 'factoringTypeId' | 'agencyApplyNo'>;
    };
    LendivaViewContract: { signRequisiteData?: SignRequest; comeFromRouter?: string };
    LendivaSignContractResult: { comeFromRouter?: string };
    /** `kind` 1 shows the company's own applications. */
    LendivaApplyRecord: { kind?: number };
    LendivaApplyDetailed: { applyData: FactoringApply & { state: number } };
    ApplyDetailForDriverScreen: { item: DriverApply };
    ArchivmeBillScreen: NoParams; // sic
    /** `fromScreen` "archivmeBill" shows this month alone. */
    MonthBillScreen: {
      enterpriseId: string;
      monthStr: string;
      fromScreen?: string;
      allBeRepayAmount?: Amount;
    };
    AllstayBillScreen: { allBeRepayAmount?: Amount };
    RepaymentScreen: { enterpriseId: string };
    DriverBillScreen: NoParams;
    ApplicationScreen: { driverdata: { applyNo: string; repayStatusName?: string } };

    LendivaForDriverHome: NoParams;
    LendivaForDriverApplyRecord: NoParams;
    /** `state` says what is shown, by the names of `view` in driverRecords.ts. */
    LendivaForDriverApplyDetailed: { applyData: Omit<MyApply, 'state'> & { state: number } };
    LendivaForDriverApplyResult: { applyInfo?: unknown };
    FaceAuthenticationResultScreen: { result?: string; userId?: string };
    EditSubmitApplicationScreen: NoParams;
    AwaitBillScreen: NoParams;
    MonthScreen: Pick<DriverBill, 'currentBeRepayAmount' | 'canPayAmount'>;
    CompleteScreen: {
      allStal: Pick<DriverBill, 'allBeRepayAmount' | 'allBeRepayPrincipalAmount' | 'allBeRepayInterestAmount'>;
    };
    PaidupBillScreen: NoParams;
    ParticularsScreen: Loan;
    RecordVideoScreen: NoParams;
    VideoPlayerScreen: { uri: string };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  LendivaHome: lazyScreen(load, 'LendivaHome'),
  RequestAgreementScreen: lazyScreen(load, 'RequestAgreementScreen', '申请须知'),
  LendivaSubmitApply: lazyScreen(load, 'LendivaSubmitApply', '提交申请'),
  LendivaRepaymentDetailed: lazyScreen(load, 'LendivaRepaymentDetailed', '还款明细'),
  LendivaViewContract: lazyScreen(load, 'LendivaViewContract', ['signRequisiteData.contractNo']),
  LendivaSignContractResult: lazyScreen(load, 'LendivaSignContractResult'),
  LendivaApplyRecord: lazyScreen(load, 'LendivaApplyRecord'),
  LendivaApplyDetailed: lazyScreen(load, 'LendivaApplyDetailed', '申请详情', ['applyData.applyId']),
  ApplyDetailForDriverScreen: lazyScreen(load, 'ApplyDetailForDriverScreen', '司机申请详情', ['item.id']),
  ArchivmeBillScreen: lazyScreen(load, 'ArchivmeBillScreen', '账单管理'),
  MonthBillScreen: lazyScreen(load, 'MonthBillScreen'),
  AllstayBillScreen: lazyScreen(load, 'AllstayBillScreen', '全部待还'),
  RepaymentScreen: lazyScreen(load, 'RepaymentScreen', '还款记录'),
  DriverBillScreen: lazyScreen(load, 'DriverBillScreen', '司机管理'),
  ApplicationScreen: lazyScreen(load, 'ApplicationScreen', '申请详情', ['driverdata.applyNo']),

  LendivaForDriverHome: lazyScreen(load, 'LendivaForDriverHome'),
  LendivaForDriverApplyRecord: lazyScreen(load, 'LendivaForDriverApplyRecord'),
  LendivaForDriverApplyDetailed: lazyScreen(load, 'LendivaForDriverApplyDetailed', '申请详情', ['applyData.id']),
  LendivaForDriverApplyResult: lazyScreen(load, 'LendivaForDriverApplyResult'),
  FaceAuthenticationResultScreen: lazyScreen(load, 'FaceAuthenticationResultScreen', '认证结果'),
  EditSubmitApplicationScreen: lazyScreen(load, 'EditSubmitApplicationScreen', '提交申请'),
  AwaitBillScreen: lazyScreen(load, 'AwaitBillScreen', '待还账单'),
  MonthScreen: lazyScreen(load, 'MonthScreen', '本月待还'),
  CompleteScreen: lazyScreen(load, 'CompleteScreen', '全部待还'),
  PaidupBillScreen: lazyScreen(load, 'PaidupBillScreen', '已还账单'),
  ParticularsScreen: lazyScreen(load, 'ParticularsScreen', '申请详情', ['applyNo']),
  RecordVideoScreen: lazyScreen(load, 'RecordVideoScreen'),
  VideoPlayerScreen: lazyScreen(load, 'VideoPlayerScreen'),
};
