/*
 * Changes a root variable under a paragraph whose colour takes 10 seconds to fade: the computed
 * colour has to be the new one at once, not one on the way.
 */
import { expect, test } from 'vitest'
import { useRootCssVariables } from '../index'
import { show } from '../testing'

function Words({ ink }: { readonly ink: string }) {
  useRootCssVariables({ '--ink': ink })
  return <p style={{ color: 'var(--ink)', transition: 'color 10s' }}>Words</p>
}

test('a new theme is there at once, also where colours fade under the pointer', () => {
  const color = () => getComputedStyle(document.querySelector('p')!).color
  const draw = show(<Words ink="rgb(1, 2, 3)" />)
  expect(color()).toBe('rgb(1, 2, 3)')
  draw(<Words ink="rgb(200, 100, 50)" />)
  expect(color()).toBe('rgb(200, 100, 50)')
})
