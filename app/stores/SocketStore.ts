import { api } from '@/app/api';
import { messageTopicPrefix } from '@/app/api/tables/message';
import { settings } from '@/app/config';
import { DataModule, player } from '@/app/host';
import type { MessageSocket } from '@/app/live/messageSocket';
import { tip } from '@/app/navigation';
import { convertTypesByName } from '@/app/utils/convertTypesByName';
import { parseRecord } from '@/app/utils/parseRecord';

import { getBusinessClient } from './identity';
import type { SocketMessage } from './records';
import type { RootStore } from './RootStore';

/** The length of the sound for a new cargo source, in milliseconds. The message is read aloud after the sound. */
const soundDurationMs = 1100;

type Connection = { isConnecting: boolean; client?: MessageSocket };

/** The live connection on which the platform reports new messages. There is only one, for the current user. */
export class SocketStore {
  private connection?: Connection;
  /**
   * The cargo source that the newest message is about. This object is only replaced when a message about another cargo
   * source arrives.
   */
  private latestSource?: { id?: string };

  constructor(readonly store: RootStore) {}

  get stompClient() {
    return this.connection?.client;
  }

  /** Connects the current user, and closes the connection of the previous one. */
  setupSocket = async () => {
    if (!this.store.userStore.userBaseInfo.userId) return;
    this.disconnectSocket();
    const connection: Connection = { isConnecting: true };
    this.connection = connection;
    const request = api.basicdata.getKeysByCode({ code: 'webscoket_url' }); // sic
    const reply = await this.store.requestTracker.getLatest('socket', request, this.reconnectSocket);
    if (this.connection !== connection || !reply) return;
    if (!reply.isLost && !reply.success) tip(reply.msg);
    const clearIsConnecting = () => void (connection.isConnecting = false);
    if (!reply.success || !reply.data) return clearIsConnecting();
    // `connectSocket` first loads the module `messageSocket`. If this fails, the app tries again when the network
    // is back or the user returns to the app.
    return this.connectSocket(reply.data.keys).catch(clearIsConnecting);
  };

  connectSocket = async (url: string) => {
    const connection = (this.connection ??= { isConnecting: true });
    const { openMessageSocket } = await import('@/app/live/messageSocket');
    if (this.connection !== connection) return;
    const clearIsConnecting = () => (connection.isConnecting = false);
    const onConnected = () => {
      clearIsConnecting();
      if (this.connection !== connection) return;
      this.subscribeSocket();
      // The user does not know about messages that were sent while there was no connection, so load them as if a new
      // message had arrived. This is also necessary when the app starts: connecting can take seconds, and the messages
      // were requested before that.
      this.store.messageCenterStore.onMessage();
    };
    connection.client = openMessageSocket(url, onConnected, clearIsConnecting);
  };

  subscribeSocket = () => {
    const { connection } = this;
    const { userStore } = this.store;
    const topic = `${messageTopicPrefix}${userStore.userBaseInfo.userId}${getBusinessClient(userStore)}`;
    connection?.client?.subscribe(topic, (body) => {
      // A connection that is closing still delivers the messages that are on their way. They are ignored.
      if (this.connection === connection) this.handleMessage(body);
    });
  };

  /** Reconnects, but only if the connection was lost. */
  reconnectSocket = () => {
    if (this.connection && !this.connection.isConnecting && !this.stompClient?.connected) this.setupSocket();
  };

  disconnectSocket = () => {
    this.stompClient?.close();
    this.connection = undefined;
  };

  playVoice = () => {
    if (settings.newSourceSoundUrl) player.play(settings.newSourceSoundUrl).catch(() => tip('加载音频失败'));
  };

  private handleMessage(body: string) {
    const { messageCenterStore, userStore } = this.store;
    messageCenterStore.onMessage();

    const parsedBody = parseRecord<{ message: SocketMessage }>(body);
    convertTypesByName(parsedBody);
    const message = parsedBody?.message;
    const type = message?.extraMap?.BusinessType;
    const businessClient = getBusinessClient(userStore);
    if (type === 'sourceNotice' && businessClient === 'driver') messageCenterStore.setIsNewDriverSource(true);
    if (type === 'verifyNotice') messageCenterStore.onCostNotice();
    if (!message || type !== 'orderSoure') return; // sic

    if (businessClient === 'enterprise' || userStore.role === 'supply_platform')
      messageCenterStore.setIsNewEntSource(true);
    messageCenterStore.setSourceNumberList(message);
    this.playVoice();
    const { id } = message.extraMap ?? {};
    if (this.latestSource?.id !== id) this.latestSource = { id };
    const { connection, latestSource } = this;
    setTimeout(() => {
      // After an Android phone wakes up, this runs for each message that arrived while it was asleep. Only the last
      // message is read aloud.
      if (this.connection !== connection || this.latestSource !== latestSource) return;
      if (message.content) DataModule.playText(message.content);
    }, soundDurationMs);
  }
}
