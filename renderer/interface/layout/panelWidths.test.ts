/*
 * Checks the limits of the panel widths and the style variables made from them.
 */
import { expect, test } from 'vitest'
import { chatWidthSetting, clampPanelWidth, panelWidthVars, sidebarWidthSetting } from './panelWidths'

test('panels keep their limits, and the lower one where the window leaves no room', () => {
  expect(clampPanelWidth(sidebarWidthSetting, 1000)).toBe(440)
  // A window of 900 less the reserve of 520 leaves 380; one of 700 leaves 180, so the minimum of
  // 300 holds.
  expect(clampPanelWidth(chatWidthSetting, 500.4, 900)).toBe(380)
  expect(clampPanelWidth(chatWidthSetting, 500, 700)).toBe(300)
  expect(panelWidthVars(undefined, 380)).toEqual({ '--chat-width': '380px' })
})
