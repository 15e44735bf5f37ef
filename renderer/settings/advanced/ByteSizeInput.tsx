import { useState } from 'react'
import type { Experiment } from 'renderer/bridge'
import { bytesFromGigabytes, gigabyteText } from './byteSizes'

interface Properties {
  readonly experiment: Experiment
  readonly disabled: boolean
  readonly onChange: (bytes: number) => void
}

/** How large something may become. What is typed counts once the field is left. */
export function ByteSizeInput({ experiment, disabled, onChange }: Properties) {
  const value = experiment.value ?? 0
  // Belongs to the record that it was typed over: the next answer of the host takes its place.
  const [typed, setTyped] = useState<{ readonly over: Experiment; readonly text: string }>()
  const text = typed?.over === experiment ? typed.text : gigabyteText(value)
  const settle = () => {
    const bytes = bytesFromGigabytes(text)
    if (bytes === undefined) setTyped(undefined)
    else if (bytes !== value) onChange(bytes)
  }
  return (
    <span className="experiment-value">
      {value === 0 && <span>No limit</span>}
      <input
        className="field tabular"
        type="number"
        min={0}
        step="any"
        aria-label={`${experiment.title} in GB`}
        disabled={disabled || !experiment.on}
        value={text}
        onChange={({ target }) => setTyped({ over: experiment, text: target.value })}
        onKeyDown={({ key, currentTarget }) => key === 'Enter' && currentTarget.blur()}
        onBlur={settle}
      />
      GB
    </span>
  )
}
