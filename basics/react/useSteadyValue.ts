import { useMemo } from 'react'

/** The same record or list for as long as it says the same, for callers that are given a new one with each render. */
export function useSteadyValue<Value>(value: Value): Value {
  const text = JSON.stringify(value)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text says all of the value
  return useMemo(() => value, [text])
}
