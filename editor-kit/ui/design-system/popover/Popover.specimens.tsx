/*
 * Shows the popover held open with different paddings and distances, and nested popovers to open
 * by hand. Open keeps a panel in view beside a trigger, Rows fills it, and Nested puts a popover
 * into the content of another.
 */
import type { ReactNode } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { Popover, type PopoverProps } from '.'

/** Open without holding the focus, so that many stand side by side. */
function Open({
  room = 120,
  children,
  ...props
}: Partial<Omit<PopoverProps, 'children'>> & { room?: number; children: ReactNode }) {
  // The height keeps room below the button for the panel. The props come last, so a state can
  // replace any of these settings.
  return (
    <div style={{ height: room }}>
      <Popover placement="bottom-start" open disableFocusTrap closeOnOutsideClick={false} {...props}>
        {(trigger) => (
          <Button {...trigger} trailingIcon="@zelvan/ChevronDown">
            Position
          </Button>
        )}
        {() => children}
      </Popover>
    </div>
  )
}

/**
 * The names serve as keys, so they must differ within one list.
 */
const Rows = ({ names }: { names: readonly string[] }) => (
  <div style={{ display: 'grid', minWidth: 140 }}>
    {names.map((name) => (
      <Button key={name} variant="plain">
        {name}
      </Button>
    ))}
  </div>
)

/**
 * Calls itself with depth 1, 2 and 3, and stops there because 3 < 3 is false. A deeper layer is
 * created when the one around it opens, and each Close button gets the closePopover of its own
 * layer.
 */
function Nested({ depth = 1 }: { depth?: number }) {
  return (
    <Popover placement="bottom-start" returnFocus>
      {(trigger) => <Button {...trigger}>{`Open layer ${depth}`}</Button>}
      {({ closePopover }) => (
        <div style={{ display: 'grid', gap: 4 }}>
          <Button variant="plain">Bring forward</Button>
          {depth < 3 && <Nested depth={depth + 1} />}
          <Button variant="plain" onClick={closePopover}>
            Close
          </Button>
        </div>
      )}
    </Popover>
  )
}

export default {
  part: 'Popover',
  states: {
    open: (
      <Open>
        <Rows names={['Bring forward', 'Send backward']} />
      </Open>
    ),
    'without padding': (
      <Open noContentPadding>
        <Rows names={['Bring forward', 'Send backward']} />
      </Open>
    ),
    'double distance': (
      <Open doubleOffset>
        <Rows names={['Bring forward', 'Send backward']} />
      </Open>
    ),
    'nested, to try': Nested,
  },
} satisfies Specimens
