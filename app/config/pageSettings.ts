/** What the page that holds the app may settle before it starts. Journeys and the benchmark do so. */
interface PageSettings {
  airlineAddress?: string;
  hasStartDelays?: boolean;
  /** Lets the console open any screen, as in development. */
  opensAnyScreen?: boolean;
}

export const pageSettings: PageSettings = (globalThis as { norvane?: PageSettings }).norvane ?? {};
