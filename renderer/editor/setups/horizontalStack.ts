/*
 * The usual setup laid out as a row, with room shown for a page.
 */
import type { Setup } from './Setup'
import { row, usualSetup } from './usualSetup'

export const horizontalStack: Setup = { ...usualSetup, ...row, showsRoomForPage: true }
