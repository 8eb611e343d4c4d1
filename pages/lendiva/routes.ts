/*
 * Registers the loan screens in two places that have to stay in step: a type declaration with the
 * parameters of each route, and the exported table with their titles and id parameters. The
 * declaration exists only for the type checker, while the table is used at run time. A new screen
 * needs an entry under the same name in both.
 */
import { lazyScreens, type NoParams } from '@/app/navigation';
import type { Amount } from '@/app/utils';
import type { SignRequest } from '@/business/signing/ContractSignWebPage';

import type { DriverApplication, DriverBill, EstimateRequest, FactoringApplication, LoanEstimate } from './apiTypes';
import type { OwnApplication } from './driverRecords';

/**
 * Everything is optional. The bill card, for example, passes only `applyNo`, so the screen must
 * cope without the rest.
 */
type LoanParams = { applyNo?: string; fromScreen?: string; isPayFor?: boolean; repayStatusName?: string };

/**
 * Merges these routes into the interface of the navigation module. This works because the file has
 * imports and so is a module itself; the names must not clash with differently typed routes
 * declared elsewhere.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    LendivaHome: NoParams;
    RequestAgreementScreen: { isFirstSubmit?: boolean; applyInfo?: EstimateRequest };
    LendivaSubmitApply: { applyInfo: LoanEstimate };
    LendivaRepaymentDetailed: {
      /**
       * Only these three fields are required, so a caller does not need a complete estimate.
       */
      applyInfo: Pick<LoanEstimate, 'applyAmount' | 'factoringTypeId' | 'agencyApplyNo'>;
    };
    LendivaViewContract: { signRequisiteData?: SignRequest; comeFromRouter?: string };
    LendivaSignContractResult: { comeFromRouter?: string };
    /** `kind` 0 (default) lists the drivers' applications, 1 those that were sent to the lender. */
    LendivaApplyRecord: { kind?: number };
    LendivaApplyDetailed: { applyData: FactoringApplication & { state: number } };
    ApplyDetailForDriverScreen: { item: DriverApplication };
    ArchivmeBillScreen: NoParams; // sic
    /** `fromScreen` "archivmeBill" shows only the current month. */
    MonthBillScreen: {
      /**
       * Both the company and the month are required here, unlike the optional parameters below
       * them.
       */
      enterpriseId: string;
      monthStr: string;
      fromScreen?: string;
      allBeRepayAmount?: Amount;
    };
    AllstayBillScreen: { allBeRepayAmount?: Amount };
    RepaymentScreen: { enterpriseId: string };
    DriverBillScreen: NoParams;
    /**
     * The lower-case spelling of `driverdata` is repeated in the `idParams` path below, so rename
     * both together.
     */
    ApplicationScreen: { driverdata: { applyNo: string; repayStatusName?: string } };

    LendivaForDriverHome: NoParams;
    LendivaForDriverApplyRecord: NoParams;
    /** `state` says what the page shows. Its values are in `detailViewCodes` in driverRecords.ts. */
    LendivaForDriverApplyDetailed: { applyData: Omit<OwnApplication, 'state'> & { state: number } };
    /**
     * Typed as unknown, so its content has to be checked or cast before use.
     */
    LendivaForDriverApplyResult: { applyInfo?: unknown };
    FaceAuthenticationResultScreen: { result?: string; userId?: string };
    EditSubmitApplicationScreen: NoParams;
    AwaitBillScreen: NoParams;
    /**
     * Takes its field types from `DriverBill`, so they follow changes to that type.
     */
    MonthScreen: Pick<DriverBill, 'currentBeRepayAmount' | 'canPayAmount'>;
    CompleteScreen: {
      allStal: Pick<DriverBill, 'allBeRepayAmount' | 'allBeRepayPrincipalAmount' | 'allBeRepayInterestAmount'>;
    };
    PaidupBillScreen: NoParams;
    ParticularsScreen: LoanParams;
    RecordVideoScreen: NoParams;
    /**
     * Expects a URL that is ready to play, such as the one `VideoTile` makes with `fileUrlOf`, not
     * a file id.
     */
    VideoPlayerScreen: { uri: string };
  }
}

/**
 * The import is wrapped in a function, so the screens are not loaded just because this table is.
 * All routes share that one module. `idParams` are dotted paths into the parameters:
 * 'applyData.applyId' refers to `applyId` inside `applyData`. They are plain strings, so check
 * them whenever a parameter is renamed. An empty entry sets neither a title nor id parameters.
 */
export const routes = lazyScreens(() => import('./screens'), {
  LendivaHome: {},
  RequestAgreementScreen: { title: '申请须知' },
  LendivaSubmitApply: { title: '提交申请' },
  LendivaRepaymentDetailed: { title: '还款明细' },
  LendivaViewContract: { idParams: ['signRequisiteData.contractNo'] },
  LendivaSignContractResult: {},
  LendivaApplyRecord: {},
  LendivaApplyDetailed: { title: '申请详情', idParams: ['applyData.applyId'] },
  ApplyDetailForDriverScreen: { title: '司机申请详情', idParams: ['item.id'] },
  ArchivmeBillScreen: { title: '账单管理' },
  MonthBillScreen: {},
  AllstayBillScreen: { title: '全部待还' },
  RepaymentScreen: { title: '还款记录' },
  DriverBillScreen: { title: '司机管理' },
  ApplicationScreen: { title: '申请详情', idParams: ['driverdata.applyNo'] },

  LendivaForDriverHome: {},
  LendivaForDriverApplyRecord: {},
  LendivaForDriverApplyDetailed: { title: '申请详情', idParams: ['applyData.id'] },
  LendivaForDriverApplyResult: {},
  FaceAuthenticationResultScreen: { title: '认证结果' },
  EditSubmitApplicationScreen: { title: '提交申请' },
  AwaitBillScreen: { title: '待还账单' },
  MonthScreen: { title: '本月待还' },
  CompleteScreen: { title: '全部待还' },
  PaidupBillScreen: { title: '已还账单' },
  ParticularsScreen: { title: '申请详情', idParams: ['applyNo'] },
  RecordVideoScreen: {},
  VideoPlayerScreen: {},
});
