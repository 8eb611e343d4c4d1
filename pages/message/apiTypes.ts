import type { Driver, ExceptionReport } from './parts/exceptions';
import type { Vehicle } from './parts/resolution';

/** An application to join the company. */
export type TodoItem = {
  dealId: string;
  /** 0 = waiting for a decision, 1 = handled. */
  todoState?: number;
  createTime?: string;
  /** The application as JSON. */
  content?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Accepts the whole report, together with how the company has handled it. */
    'supply.auditReport'(report: ExceptionReport): Reply;
    'supply.listCarDriver'(request: { carId: string }): Reply<Driver[]>;
    'supply.queryReport'(request: { id: string }): Reply<ExceptionReport>;
    /** `id` is the `dealId` of the application. */
    'user.passApply'(request: { id: string }): Reply;
    'user.refuseApply'(request: { id: string }): Reply;
  }
  interface ListRows {
    'fleet.getEnterpriseCarList': Vehicle;
    'message.pageTodo': TodoItem;
    'supply.pageReport': ExceptionReport;
  }
}
