/**
 * Settings that the web page can define before the app starts. End-to-end tests and benchmarks use
 * them.
 */
interface PageSettings {
  airlineUrl?: string;
  hasStartDelays?: boolean;
  opensAnyScreen?: boolean;
}

export const pageSettings: PageSettings = (globalThis as { norvane?: PageSettings }).norvane ?? {};
