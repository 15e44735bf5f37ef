// The worker as its sources have it, which are TypeScript. A build has the bundled one in this one's place.
import '../../../tools/typescript/register.mjs'

await import('./worker.ts')
