import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import vm from 'node:vm';

import { expect } from '@playwright/test';

export type Platform = 'android' | 'ios';

/** A view as React Native hands it over. */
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
  /** The app's code for such a phone. */
  code: string;
  /** Where the airline answers. */
  port: number;
  /** The native modules that it has there. */
  modules: ReadonlySet<string>;
}

/** What the app has left on the phone when it was deleted there before: an iPhone keeps that. */
const PREVIOUS_INSTALL_SECRETS = {
  names: '["former.papers"]',
  'former.papers': '{"a":"G12345678"}',
};

/** What has not been drawn anew for so long takes a press, in milliseconds. */
const STABLE_MS = 50;

type Name = string | RegExp;
type Answer = (problem: unknown, status?: number, headers?: object, text?: string) => void;

const request =
  (port: number, hosts: Set<string>) => (query: RequestInit & { url: string }, done: Answer) => {
    const { hostname, pathname, search } = new URL(query.url);
    hosts.add(hostname);
    const { method, headers, body } = query;
    void fetch(`http://localhost:${port}${pathname}${search}`, { method, headers, body })
      .then(async (answer) => {
        const text = await answer.text();
        done(null, answer.status, Object.fromEntries(answer.headers), text);
      })
      .catch((error: unknown) => done(String(error)));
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

/** All that can be seen; of a stack of screens only the last one. */
const listVisibleViews = (views: readonly View[]): View[] =>
  views
    .filter((view) => !isHidden(view))
    .filter((view, index, all) => !/^RNS\w*Screen$/.test(view.viewName) || index === all.length - 1)
    .flatMap((view) => [view, ...listVisibleViews(view.children)]);

/**
 * A phone without a phone: the code that would run there, over a native side of a few hundred lines. Gestures and
 * places on the screen are not in it.
 */
export const startPhone = ({ platform, code, port, modules }: Options) => {
  const realm = vm.createContext({});
  const nativeSide = readFileSync('e2e/phone/nativeSide.js', 'utf8');
  const hosts = new Set<string>();
  const running = new Set<NodeJS.Timeout>();
  const keep = (timer: NodeJS.Timeout) => {
    running.add(timer);
    return timer;
  };
  const drop = (timer?: NodeJS.Timeout) => clearTimeout(timer);
  const secrets: Record<string, string> = { ...PREVIOUS_INSTALL_SECRETS };
  const side = vm.runInContext(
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
      setTimeout: (work: () => void, time?: number) => keep(setTimeout(work, time)),
      setInterval: (work: () => void, time?: number) => keep(setInterval(work, time)),
      clearTimeout: drop,
      clearInterval: drop,
      now: () => performance.now(),
    },
  }) as NativeSide;
  vm.runInContext(code, realm);
  side.start();

  const find = (name: Name, index: number): View | undefined => {
    const seen = listVisibleViews([...side.roots.values()].flat());
    const checkIs = (text: unknown) =>
      name instanceof RegExp ? name.test(String(text)) : text === name;
    const found = seen
      .filter(({ viewName }) => viewName !== 'RCTRawText')
      .filter((view) => checkIs(view.props.accessibilityLabel ?? getText(view)));
    // What can be pressed, rather than the words in it.
    const controls = found.filter(({ props }) => props.accessible === true);
    return (controls.length ? controls : found).at(index);
  };
  const listTexts = () =>
    listVisibleViews([...side.roots.values()].flat())
      .filter(({ viewName }) => viewName === 'RCTText')
      .map(getText);
  /** Waits until it is there and stands still. Of several the last one counts, which lies in front. */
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
    failures: side.failures,
    /** Whom it has asked. */
    hosts,
    /** What its protected storage holds. */
    secrets,
    see,
    /** Answers the words that it has pressed. */
    press: async (name: Name, index?: number) => {
      const view = await see(name, index);
      // A second between two presses, for the app, which takes two quick ones for one.
      timestamp += 1000;
      const touch = { identifier: 0, target: view.tag, pageX: 0, pageY: 0, timestamp };
      const touches = { touches: [touch], changedTouches: [touch], ...touch };
      side.send(view, 'topTouchStart', touches);
      side.send(view, 'topTouchEnd', { ...touches, touches: [] });
      return getText(view);
    },
    type: async (name: Name, text: string) => {
      const view = await see(name);
      side.send(view, 'topFocus', {});
      side.send(view, 'topChange', { text, eventCount: 1 });
      side.send(view, 'topBlur', {});
    },
    switchOff: () => running.forEach(drop),
  };
};

export type Phone = ReturnType<typeof startPhone>;
