import type { Reporter, TestModule } from 'vitest/node'

export interface Outcome {
  readonly passed: number
  readonly failed: number
}

/** Tells the process that has started the tests how many have passed and how many have failed. */
export default class CountingReporter implements Reporter {
  onTestRunEnd(files: readonly TestModule[]): void {
    const tests = files.flatMap(({ children }) => [...children.allTests()])
    for (const test of tests) if (test.diagnostic()?.flaky) console.log(`Passed at the second try: ${test.fullName}`)
    const states = tests.map((test) => test.result().state)
    const countOf = (wanted: string) => states.filter((state) => state === wanted).length
    process.send?.({ passed: countOf('passed'), failed: countOf('failed') } satisfies Outcome)
  }
}
