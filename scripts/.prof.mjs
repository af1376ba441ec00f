import { launchBrowser } from './browser.mjs';
import { readFileSync } from 'node:fs';
const b = await launchBrowser();
const p = await b.newPage();
await p.goto('http://localhost:8177/');
await p.addScriptTag({ content: readFileSync('/tmp/formsdev/bench.js', 'utf8') });
const d = await p.context().newCDPSession(p);
await d.send('Profiler.enable');
await d.send('Profiler.setSamplingInterval', { interval: 100 });
await p.evaluate(() => bench.run());
await d.send('Profiler.start');
for (let i = 0; i < 10; i++) await p.evaluate(() => bench.run());
const { profile } = await d.send('Profiler.stop');
const self = {};
const dt = profile.timeDeltas;
const byId = Object.fromEntries(profile.nodes.map((n) => [n.id, n]));
profile.samples.forEach((s, i) => {
  const n = byId[s].callFrame;
  const k = n.functionName + ':' + n.lineNumber;
  self[k] = (self[k] || 0) + dt[i];
});
console.log(
  Object.entries(self)
    .sort((a, b) => b[1] - a[1])
    .slice(0, 25)
    .map(([k, v]) => k + ' ' + (v / 1000).toFixed(1))
    .join('\n'),
);
await b.close();
