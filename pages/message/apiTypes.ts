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
    /** `id` is the `dealId` of the application. */
    'user.passApply'(request: { id: string }): Reply;
    'user.refuseApply'(request: { id: string }): Reply;
  }
  interface ListServices {
    'fleet.getEnterpriseCarList'(params: { carNo?: string }): Vehicle[];
    /** `todoType` is the code of a message group. `param` is the text in the search field. */
    'message.pageTodo'(params: { todoType: string; param?: string }): TodoItem[];
  }
}
