import { makeAutoObservable } from 'mobx';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { push } from '@/app/host';
import { runInBackground, tip } from '@/app/navigation';
import { getChangeCount, type ServerReply } from '@/app/request';
import { limitRate } from '@/app/utils/timing';

import { getBusinessClient } from './identity';
import type { CostNotice, MessageDetails, MessageGroup, SocketMessage } from './records';
import type { RootStore } from './RootStore';

/**
 * Shows why the platform has refused a request. If no reply arrives while the user is waiting, the request layer shows
 * an error message.
 */
const showRefusal = ({ isLost, msg }: ServerReply) => void (!isLost && tip(msg));

const countUnread = (groups: MessageGroup[]) => groups.reduce((sum, { notReadCount }) => sum + (notReadCount ?? 0), 0);

/**
 * Returns a function that reloads data in the background after a message has arrived. It does so at most once a second,
 * because many messages can arrive at once.
 */
const limitReloads = (load: () => unknown) => limitRate(() => runInBackground(load), 1000);

/** Milliseconds for which the groups count as current after they were requested. */
const maxGroupAgeMs = 5000;

/** Everything new that the user should look at: messages, to-dos, cost notices and cargo sources. */
export class MessageCenterStore {
  groupListMessage: MessageGroup[] = [];
  groupListToDo: MessageGroup[] = [];
  /** Cargo sources that arrived over the socket, newest first. */
  sourceNumberList: SocketMessage[] = [];
  isNewEntSource = false;
  isNewDriverSource = false;
  isNewDaiban = false;
  msgTipInfo: CostNotice[] = [];
  /** When all groups were last requested, and the value of `getChangeCount()` at that time. */
  private groupsRequest?: { sentAt: number; changeCount: number };
  /** The initial values of the fields above, which apply while nobody is logged in. */
  private readonly initialFields: object = { ...this };

  constructor(readonly store: RootStore) {
    makeAutoObservable<this, 'initialFields' | 'groupsRequest'>(
      this,
      { store: false, initialFields: false, groupsRequest: false },
      { deep: false, autoBind: true },
    );
  }

  get allCountNotReadMessage() {
    return countUnread(this.groupListMessage);
  }
  get allCountNotReadToDo() {
    return countUnread(this.groupListToDo);
  }
  get allCountNotReadTotal() {
    return this.allCountNotReadMessage + this.allCountNotReadToDo;
  }
  /** 'loading' or 'failed' from the first request for the message groups until they arrive. */
  get messagesLoadState() {
    return this.store.requestTracker.loadStateOf('messages');
  }
  get toDosLoadState() {
    return this.store.requestTracker.loadStateOf('to-dos');
  }
  /** Why the platform refused to return the messages, if it did. */
  get messagesRefusalReason() {
    return this.store.requestTracker.refusalReasonOf('messages');
  }
  get toDosRefusalReason() {
    return this.store.requestTracker.refusalReasonOf('to-dos');
  }
  get getMsgTip() {
    return this.msgTipInfo;
  }
  get getIsNewEntSource() {
    return this.isNewEntSource;
  }
  get getIsNewDriverSource() {
    return this.isNewDriverSource;
  }

  setGroupListMessage(groups: MessageGroup[] = []) {
    this.groupListMessage = groups;
  }
  setGroupListToDo(groups: MessageGroup[] = []) {
    this.groupListToDo = groups;
  }
  setIsNewEntSource(isNew = false) {
    this.isNewEntSource = isNew;
  }
  setIsNewDriverSource(isNew = false) {
    this.isNewDriverSource = isNew;
  }
  setIsNewDaiban(isNew = false) {
    this.isNewDaiban = isNew;
  }
  setSourceNumberList(message: SocketMessage) {
    const isKnown = this.sourceNumberList.some(({ extraMap }) => extraMap?.id === message.extraMap?.id);
    if (!isKnown) this.sourceNumberList = [message, ...this.sourceNumberList];
  }
  clearSourceNumberList() {
    this.sourceNumberList = [];
  }

  clear() {
    Object.assign(this, this.initialFields);
  }

  /**
   * Removes the groups of the previous identity or company. They must not be shown for the next one, even if its own
   * groups don't arrive.
   */
  removeGroups() {
    for (const name of ['messages', 'to-dos']) this.store.requestTracker.forget(name);
    this.setGroupListMessage();
    this.setGroupListToDo();
    this.updateBadge();
  }

  private get userId() {
    return this.store.userStore.userBaseInfo.userId;
  }

  async getMessageGroup(): Promise<void> {
    if (!this.userId) return;
    const request = api.message.getMessageGroup(this.userId, {
      terminalCode: config.terminalCode,
      businessClient: getBusinessClient(this.store.userStore),
    });
    const reply = await this.store.requestTracker.getLatest('messages', request, this.getMessageGroup);
    if (!reply) return;
    if (!reply.success) return showRefusal(reply);
    this.setGroupListMessage(reply.data ?? []);
    this.updateBadge();
    if (this.groupListMessage.length) this.setIsNewDaiban(true);
  }

  async listTodoGroup(): Promise<void> {
    if (!this.userId) return;
    if (!this.store.userStore.enterpriseInfo.enterpriseId) {
      // To-dos of the previous company may still be loading. Their reply must be ignored.
      this.store.requestTracker.forget('to-dos');
      return this.setGroupListToDo();
    }
    const request = api.user.listTodoGroup();
    const reply = await this.store.requestTracker.getLatest('to-dos', request, this.listTodoGroup);
    if (!reply) return;
    if (!reply.success) return showRefusal(reply);
    this.setGroupListToDo(reply.data ?? []);
    this.updateBadge();
  }

  loadGroups() {
    this.groupsRequest = { sentAt: Date.now(), changeCount: getChangeCount() };
    void this.getMessageGroup();
    void this.listTodoGroup();
  }

  /**
   * Whether all groups have just been requested. When the app starts, the home page then doesn't request them again.
   */
  hasCurrentGroups() {
    const { sentAt, changeCount } = this.groupsRequest ?? { sentAt: 0 };
    return Math.abs(Date.now() - sentAt) < maxGroupAgeMs && changeCount === getChangeCount();
  }

  onMessage = limitReloads(() => {
    this.loadGroups();
    // This may be the message that the user is waiting for: a company has accepted them.
    const { userStore } = this.store;
    if (userStore.mayAwaitEnterprise) userStore.reloadMembership();
  });
  onCostNotice = limitReloads(() => this.setMsgTip());

  /** Shows the total on the app's icon, which keeps its last number when the app is closed. */
  private updateBadge() {
    const total = this.allCountNotReadTotal;
    push.setBadge({ badge: total, appBadge: total });
  }

  /** Loads the user's cost notices. */
  async setMsgTip(): Promise<void> {
    if (!this.userId) return;
    const request = api.message.costVerifyNotice({ receiver: this.userId });
    const reply = await this.store.requestTracker.getLatest('cost notices', request, this.setMsgTip);
    if (!reply) return;
    if (!reply.success) return showRefusal(reply);
    this.msgTipInfo = reply.data ?? [];
  }

  async readMessage({ source, messageNo }: { source: string; messageNo: string }) {
    if (!this.userId) return;
    const reply = await api.message.readMessage({ source, messageNo, receiver: this.userId }).catch(() => undefined);
    if (reply?.success) await this.getMessageGroup();
    else if (reply) tip(reply.msg);
  }

  /**
   * Marks all messages in a group as read. `source` is the code of the group. Resolves with undefined if this fails.
   */
  async batchReadMessagee({ source }: { source: string }) {
    if (!this.userId) return;
    const reply = await api.message.batchReadMessagee({ source, receiver: this.userId }).catch(() => undefined);
    if (!reply) return;
    if (!reply.success) return void tip(reply.msg);
    await this.getMessageGroup();
    return reply;
  }

  /** Opens the page that a tapped notification is about. */
  async goTo(data: MessageDetails) {
    const { openFromNotification } = await import('@/app/live/openMessage');
    openFromNotification(data);
  }
}
