// npm run check     types, lint and format
import { installPackages, run } from './setup.mjs';

await installPackages();
process.exitCode =
  run('npm', ['run', '-s', 'types']) ||
  run('oxlint', ['--deny-warnings']) ||
  run('prettier', ['--check', '--log-level', 'warn', '.']);
