/*
 * Shows the heading in both sizes, and then long texts held to one line and to two.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Heading } from '.'

/**
 * Both long texts need more than this width, or neither limit would show.
 */
const narrow = { width: 150 }

export default {
  part: 'Heading',
  states: {
    medium: <Heading>Text on a path</Heading>,
    large: <Heading typographySize="large">Text on a path</Heading>,
    'cut off': (
      <div style={narrow}>
        <Heading>Text on a path that winds about</Heading>
      </div>
    ),
    'two lines': (
      <div style={narrow}>
        <Heading multiline>Text on a path that winds about the whole page and back again</Heading>
      </div>
    ),
  },
} satisfies Specimens
