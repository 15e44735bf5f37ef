/*
 * Checks scrollToReveal against one fixed view, each case moving or widening a clip that starts
 * out in sight.
 */
import { expect, test } from 'vitest'
import { scrollToReveal } from './scrollToReveal'

const view = { scrollLeft: 1000, scrollTop: 100, clientWidth: 500, clientHeight: 300 }
const inSight = { left: 1100, top: 200, width: 100, height: 32 }

// Margins count as out of sight: a top of 340 is within the view, which ends at 400, but behind
// the band's end at 330.
test.each([
  ['in sight', {}, [1000, 100]],
  ['partly in sight', { left: 1470 }, [1000, 100]],
  ['to the right', { left: 2000 }, [2000 + 100 + 24 - 500, 100]],
  ['to the left', { left: 200 }, [200 - 24, 100]],
  ['wider than the view', { left: 2000, width: 900 }, [2000 - 24, 100]],
  ['above', { top: 20 }, [1000, 20 - 28]],
  ['below the background', { top: 340 }, [1000, 340 + 32 + 70 - 300]],
])('a clip %s', (_, place, [left, top]) => {
  expect(scrollToReveal(view, { ...inSight, ...place })).toEqual({ left, top })
})
