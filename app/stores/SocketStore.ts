import { api } from '@/app/api';
import { messageTopic } from '@/app/api/tables/message';
import { settings } from '@/app/config';
import { DataModule, player } from '@/app/host';
import type { MessageSocket } from '@/app/live/messageSocket';
import { tip } from '@/app/navigation';
import { kindsByName } from '@/app/utils/kindsByName';
import { parseRecord } from '@/app/utils/parseRecord';

import { businessClient } from './identity';
import type { SocketMessage } from './records';
import type { RootStore } from './RootStore';

/** A new-source message is read aloud when its sound is over. */
const soundLength = 1100;

type Link = { connecting: boolean; client?: MessageSocket };

/** The live connection over which the platform tells of new messages; there is one, for the present user. */
export class SocketStore {
  private link?: Link;
  /** The same one for as long as no message about another source comes. */
  private newestSource?: { id?: string };

  constructor(readonly store: RootStore) {}

  get stompClient() {
    return this.link?.client;
  }

  /** Connects the present user, in place of whoever was connected before. */
  setupSocket = async () => {
    if (!this.store.userStore.userBaseInfo.userId) return;
    this.disconnectSocket();
    const link: Link = { connecting: true };
    this.link = link;
    const asked = api.basicdata.getKeysByCode<{ keys: string }>({ code: 'webscoket_url' }); // sic
    const reply = await this.store.replies.reply('socket', asked, this.reconnectSocket);
    if (this.link !== link || !reply) return;
    if (reply.code && !reply.success) tip(reply.msg);
    const giveUp = () => void (link.connecting = false);
    if (!reply.success || !reply.data) return giveUp();
    // Its code may not come; then the next return to the app or to the network tries again.
    return this.connectSocket(reply.data.keys).catch(giveUp);
  };

  connectSocket = async (address: string) => {
    const link = (this.link ??= { connecting: true });
    const { openMessageSocket } = await import('@/app/live/messageSocket');
    if (this.link !== link) return;
    const settle = () => (link.connecting = false);
    const connected = () => {
      settle();
      if (this.link !== link) return;
      this.subscribeSocket();
      // What came while there was no line nobody has told.
      this.store.messageCenterStore.messageArrived();
    };
    link.client = openMessageSocket(address, connected, settle);
  };

  subscribeSocket = () => {
    const { link } = this;
    const { userStore } = this.store;
    const topic = `${messageTopic}${userStore.userBaseInfo.userId}${businessClient(userStore)}`;
    link?.client?.subscribe(topic, (body) => {
      // A closing connection still delivers what was under way.
      if (this.link === link) this.receive(body);
    });
  };

  /** Connects again when the connection was lost, and only then. */
  reconnectSocket = () => {
    if (this.link && !this.link.connecting && !this.stompClient?.connected) this.setupSocket();
  };

  disconnectSocket = () => {
    this.stompClient?.close();
    this.link = undefined;
  };

  playVoice = () => {
    if (settings.newSourceSound) player.play(settings.newSourceSound).catch(() => tip('加载音频失败'));
  };

  private receive(body: string) {
    const { messageCenterStore, userStore } = this.store;
    messageCenterStore.messageArrived();

    const parsed = parseRecord<{ message: SocketMessage }>(body);
    kindsByName(parsed);
    const message = parsed?.message;
    const type = message?.extraMap?.BusinessType;
    const client = businessClient(userStore);
    if (type === 'sourceNotice' && client === 'driver') messageCenterStore.setIsNewDriverSource(true);
    if (type === 'verifyNotice') messageCenterStore.noticeArrived();
    if (!message || type !== 'orderSoure') return; // sic

    if (client === 'enterprise' || userStore.role === 'supply_platform') messageCenterStore.setIsNewEntSource(true);
    messageCenterStore.setSourceNumberList(message);
    this.playVoice();
    const { id } = message.extraMap ?? {};
    if (this.newestSource?.id !== id) this.newestSource = { id };
    const { link, newestSource } = this;
    setTimeout(() => {
      // An Android phone that is taken out of the pocket gets here for all that came meanwhile.
      if (this.link !== link || this.newestSource !== newestSource) return;
      if (message.content) DataModule.playText(message.content);
    }, soundLength);
  }
}
