import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import vm from 'node:vm';

import { expect } from '@playwright/test';

export type Platform = 'android' | 'ios';

interface View {
  tag: number;
  viewName: string;
  props: Record<string, unknown>;
  children: View[];
}

interface NativeSide {
  failures: string[];
  roots: Map<number, View[]>;
  send: (view: View, type: string, payload: object) => void;
  start: () => void;
}

interface Options {
  platform: Platform;
  code: string;
  port: number;
  modules: ReadonlySet<string>;
}

/** Secrets from an earlier installation. iPhones keep them when the app is deleted. */
const PREVIOUS_INSTALL_SECRETS = {
  names: '["former.papers"]',
  'former.papers': '{"a":"G12345678"}',
};

/** A view must be unchanged for this time before it can be pressed. */
const STABLE_MS = 50;

type Name = string | RegExp;
type RequestCallback = (problem: unknown, status?: number, headers?: object, text?: string) => void;

const request =
  (port: number, hosts: Set<string>) =>
  (options: RequestInit & { url: string }, callback: RequestCallback) => {
    const { hostname, pathname, search } = new URL(options.url);
    hosts.add(hostname);
    const { method, headers, body } = options;
    void fetch(`http://localhost:${port}${pathname}${search}`, { method, headers, body })
      .then(async (response) => {
        const text = await response.text();
        callback(null, response.status, Object.fromEntries(response.headers), text);
      })
      .catch((error: unknown) => callback(String(error)));
  };

const getText = (view: View): string =>
  view.viewName === 'RCTRawText' ? String(view.props.text) : view.children.map(getText).join('');

const isHidden = ({ props }: View) =>
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  props.display === 'none' ||
  props.activityState === 0;

const isEnabled = ({ props }: View) =>
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled !== true;

const listVisibleViews = (views: readonly View[]): View[] =>
  views
    .filter((view) => !isHidden(view))
    .filter((view, index, all) => !/^RNS\w*Screen$/.test(view.viewName) || index === all.length - 1)
    .flatMap((view) => [view, ...listVisibleViews(view.children)]);

/**
 * Runs the app's phone code in Node.js, with a simulated native side. Gestures and positions on the
 * screen are not simulated.
 */
export const startPhone = ({ platform, code, port, modules }: Options) => {
  const realm = vm.createContext({});
  const nativeSide = readFileSync('e2e/phone/nativeSide.js', 'utf8');
  const hosts = new Set<string>();
  const timers = new Set<NodeJS.Timeout>();
  const trackTimer = (timer: NodeJS.Timeout) => {
    timers.add(timer);
    return timer;
  };
  const stopTimer = (timer?: NodeJS.Timeout) => clearTimeout(timer);
  const secrets: Record<string, string> = { ...PREVIOUS_INSTALL_SECRETS };
  const simulatedSide = vm.runInContext(
    nativeSide,
    realm,
  )({
    platform,
    storage: { entries: {}, files: {}, secrets },
    checkHas: (name: string) => modules.has(name),
    request: request(port, hosts),
    engine: {
      atob,
      btoa,
      TextEncoder,
      setTimeout: (work: () => void, time?: number) => trackTimer(setTimeout(work, time)),
      setInterval: (work: () => void, time?: number) => trackTimer(setInterval(work, time)),
      clearTimeout: stopTimer,
      clearInterval: stopTimer,
      now: () => performance.now(),
    },
  }) as NativeSide;
  vm.runInContext(code, realm);
  simulatedSide.start();

  const find = (name: Name, index: number): View | undefined => {
    const visibleViews = listVisibleViews([...simulatedSide.roots.values()].flat());
    const matchesName = (text: unknown) =>
      name instanceof RegExp ? name.test(String(text)) : text === name;
    const found = visibleViews
      .filter(({ viewName }) => viewName !== 'RCTRawText')
      .filter((view) => matchesName(view.props.accessibilityLabel ?? getText(view)));
    // Prefer the control that can be pressed to the text in it.
    const controls = found.filter(({ props }) => props.accessible === true);
    return (controls.length ? controls : found).at(index);
  };
  const listTexts = () =>
    listVisibleViews([...simulatedSide.roots.values()].flat())
      .filter(({ viewName }) => viewName === 'RCTText')
      .map(getText);
  /**
   * Waits until the view exists and no longer changes. If several match, returns the last one,
   * which is in front.
   */
  const see = async (name: Name, index = -1): Promise<View> => {
    let view: View | undefined;
    await expect(async () => {
      view = find(name, index);
      await pause(STABLE_MS);
      const isReady = view !== undefined && view === find(name, index) && isEnabled(view);
      expect(isReady, `"${name}" among: ${listTexts().join(' | ')}`).toBe(true);
    }).toPass({ timeout: 30_000, intervals: [0] });
    return view!;
  };
  let timestamp = 0;
  return {
    failures: simulatedSide.failures,
    hosts,
    secrets,
    see,
    press: async (name: Name, index?: number) => {
      const view = await see(name, index);
      // The app takes two quick presses for one, so a second passes between them.
      timestamp += 1000;
      const touch = { identifier: 0, target: view.tag, pageX: 0, pageY: 0, timestamp };
      const touches = { touches: [touch], changedTouches: [touch], ...touch };
      simulatedSide.send(view, 'topTouchStart', touches);
      simulatedSide.send(view, 'topTouchEnd', { ...touches, touches: [] });
      return getText(view);
    },
    type: async (name: Name, text: string) => {
      const view = await see(name);
      simulatedSide.send(view, 'topFocus', {});
      simulatedSide.send(view, 'topChange', { text, eventCount: 1 });
      simulatedSide.send(view, 'topBlur', {});
    },
    switchOff: () => timers.forEach(stopTimer),
  };
};

export type Phone = ReturnType<typeof startPhone>;
