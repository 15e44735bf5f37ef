/*
 * Offers a fixed pair of modes and reports the picked one through `onChange`, while the parent
 * keeps the value. The current mode is resolved once and drives the label, the icon, the class and
 * the checked entry.
 */
import type { DesignMode } from 'renderer/bridge'
import { ModeMark } from '../marks/ModeMark'
import { Picker } from '../menus/Picker'
import './pickers.css'

/**
 * The first entry is also the fallback for a missing value, so reordering changes the default
 * shown. `as const` keeps the modes as literals, which lets them be passed on as a `DesignMode`.
 */
const modes = [
  { mode: 'auto', name: 'Approve for me', description: 'The agent works through to the finished design.' },
  { mode: 'manual', name: 'Manual', description: 'It stops for you at the first images and the first page.' },
] as const

interface Properties {
  readonly value: DesignMode | null | undefined
  readonly onChange: (mode: DesignMode) => void
  readonly disabled?: boolean
}

/** Whether the agent waits for the person's approval on its way. */
export function WorkingModePicker({ value, onChange, disabled }: Properties) {
  // Null or undefined shows as "Approve for me", but nothing is reported to the parent until
  // someone picks.
  const current = modes.find(({ mode }) => mode === value) ?? modes[0]
  const label = `Working mode: ${current.name}`
  return (
    <Picker
      label={label}
      title={label}
      className={`mode-icon${current.mode === 'manual' ? ' is-manual' : ''}`}
      disabled={disabled}
      chevron={false}
      trigger={<ModeMark mode={current.mode} size={18} />}
      menuLabel="Working mode"
      menuClassName="is-modes"
      entries={[
        { type: 'heading', key: 'heading', label: 'Working mode' },
        ...modes.map(({ mode, name, description }) => ({
          key: mode,
          label: name,
          description,
          leading: <ModeMark mode={mode} size={20} />,
          checked: mode === current.mode,
          onSelect: () => onChange(mode),
        })),
      ]}
    />
  )
}
