/*
 * Lays out the tooltip's variants and a long label as already open, beside a row of buttons to try
 * by hand. The open ones get a made-up pointer event once mounted and then take the tooltip's
 * usual path.
 */
import { useEffect, useRef } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { Tooltip, type TooltipProps } from '.'

/** Shows its tooltip as if the pointer rested on it. */
function Shown(props: Omit<TooltipProps, 'children'>) {
  const button = useRef<HTMLButtonElement>(null)
  // By now the tooltip has put its listeners on the button through the merged reference. `void`
  // drops the boolean that `dispatchEvent` returns, since an effect may return only a cleanup
  // function.
  useEffect(() => void button.current?.dispatchEvent(new PointerEvent('pointerenter')), [])
  return (
    <div style={{ height: 64, minWidth: 110 }}>
      <Tooltip placement="bottom-start" delay={0} {...props}>
        <Button ref={button} icon="@zelvan/Duplicate" aria-label="Duplicate" />
      </Tooltip>
    </div>
  )
}

export default {
  part: 'Tooltip',
  states: {
    regular: <Shown label="Duplicate" />,
    warning: <Shown label="Low resolution" variant="warning" />,
    error: <Shown label="Image is missing" variant="error" />,
    long: <Shown label="The text doesn't fit its frame. Make the frame higher, or let it grow with the text." />,
    'to try': (
      <div style={{ display: 'flex' }}>
        {['Undo', 'Redo', 'Reset'].map((name) => (
          <Tooltip key={name} label={name}>
            <Button variant="plain" icon={`@zelvan/${name}`} aria-label={name} />
          </Tooltip>
        ))}
      </div>
    ),
  },
} satisfies Specimens
