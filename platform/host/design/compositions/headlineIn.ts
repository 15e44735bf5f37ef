import type { TextBlock } from '../PageLayout'
import { type TextOrder, textBlock } from '../textBlock'
import type { Page } from './Page'

/** What every page is about, as large as its room. */
export const headlineIn = (
  { headline, display, palette }: Page,
  order: Omit<TextOrder, 'name' | 'text' | 'face' | 'color'> & { readonly color?: string },
): TextBlock =>
  textBlock({
    name: 'Headline',
    says: 'headline',
    text: headline,
    face: display,
    color: palette.ink,
    lineHeight: 1.02,
    ...order,
  })
