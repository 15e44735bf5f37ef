/*
 * Shows the dock in five states, among them big, small and horizontal, all drawn by one helper
 * that fills it with the same buttons and lines. The doubled lines and those at the ends and
 * around the spacer are there on purpose, as the dock's styles decide which of them show.
 */
import { createElement } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { CircularProgress } from '../progress'
import { Dock, type DockProps } from '.'

/**
 * Read by position below: the first two stand together, the third comes before the loading button
 * and the fourth after the spacer.
 */
const entries = [
  ['Templates', '@zelvan/Template'],
  ['Elements', '@zelvan/Shapes'],
  ['Uploaded images', '@zelvan/Upload'],
  ['Text', '@zelvan/Text'],
] as const

function Shown(props: DockProps) {
  // The fixed 330 pixels run along the dock's length: width when horizontal, height otherwise.
  return (
    <div style={props.horizontal ? { width: 330 } : { height: 330 }}>
      <Dock {...props}>
        <hr />
        {entries.slice(0, 2).map(([label, icon], position) => (
          <Dock.Button key={label} icon={icon} isSelected={props.hasSelected && position === 0} aria-label={label}>
            {label}
          </Dock.Button>
        ))}
        <hr />
        <hr />
        <Dock.Button icon={entries[2][1]} aria-label={entries[2][0]}>
          {entries[2][0]}
        </Dock.Button>
        <Dock.Button icon={<CircularProgress strokeWidth={2} style={{ width: 24 }} />} isLoading aria-label="Loading">
          Loading
        </Dock.Button>
        <hr />
        {createElement('x-spacer')}
        <hr />
        <Dock.Button icon={entries[3][1]} aria-label={entries[3][0]}>
          {entries[3][0]}
        </Dock.Button>
        <hr />
      </Dock>
    </div>
  )
}

export default {
  part: 'Dock',
  states: {
    big: <Shown />,
    'one is open': <Shown hasSelected />,
    'small, at the right': <Shown size="small" hideLabels position="right" />,
    'at the bottom': <Shown horizontal />,
    'at the bottom, small': <Shown horizontal size="small" hideLabels />,
  },
} satisfies Specimens
