/*
 * Checks that the focus returns into a shadow root, where document.activeElement names only the
 * host.
 */
import { useRef } from 'react'
import { show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { useFocusAfterGate } from './useFocusAfterGate'

function Area({ isGated }: { readonly isGated: boolean }) {
  const area = useRef<HTMLDivElement>(null)
  useFocusAfterGate(isGated, area)
  return <div ref={area} inert={isGated} />
}

test('the keyboard is back where it was within an editor, once a gate has gone', async () => {
  const draw = show(<Area isGated={false} />)
  // Added by hand inside the area, so it becomes inert together with it.
  const editor = document.querySelector('.app > div')!.appendChild(document.createElement('div'))
  editor.attachShadow({ mode: 'open' }).innerHTML = '<button>Undo</button>'
  const undo = page.getByRole('button', { name: 'Undo' })
  ;(undo.element() as HTMLElement).focus()
  draw(<Area isGated />)
  // The browser drops the focus from inert content in its own time, hence the polling.
  await expect.poll(() => document.activeElement).toBe(document.body)
  draw(<Area isGated={false} />)
  expect(editor.shadowRoot!.activeElement).toBe(undo.element())
})
