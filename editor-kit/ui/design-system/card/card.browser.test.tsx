/*
 * Follows the states a card reports while its picture loads, is taken away and is replaced by one
 * that can't be decoded.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test } from 'vitest'
import { Card } from '.'

const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" fill="${color}"/>`)}`

test('a card tells how far its picture is, also that it is broken', async () => {
  const states: string[] = []
  const card = (address?: string) => (
    <Card backgroundImage={address} onImageLoadChange={(state) => states.push(state)} />
  )
  const { draw } = await showPart(card(picture('red')))
  await expect.poll(() => states).toEqual(['loading', 'loaded'])
  draw(card())
  draw(card('data:image/png,none'))
  // The first two entries were compared above, so only those from the redraws count.
  await expect.poll(() => states.slice(2)).toEqual(['idle', 'loading', 'error'])
})
