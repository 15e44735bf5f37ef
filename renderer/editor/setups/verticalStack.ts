/*
 * The usual setup with its pages stacked vertically instead of lying freely.
 */
import type { Setup } from './Setup'
import { usualSetup } from './usualSetup'

export const verticalStack: Setup = { ...usualSetup, layout: 'VerticalStack' }
