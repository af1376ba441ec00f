import type { TabNews } from './TabNews';

let channel: BroadcastChannel | undefined;
const connect = () => (channel ??= new BroadcastChannel('norvane'));

export const tellOtherTabs = (news: TabNews): void => connect().postMessage(news);

export const hearOtherTabs = (listener: (news: TabNews) => void): void => {
  connect().onmessage = ({ data }: MessageEvent<TabNews>) => listener(data);
};
