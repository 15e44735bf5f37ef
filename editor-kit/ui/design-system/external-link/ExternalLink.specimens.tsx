/*
 * Shows a link with its address as text, and a named one whose address has a fragment and a
 * campaign source.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { ExternalLink } from '.'

export default {
  part: 'ExternalLink',
  states: {
    'its own address': <ExternalLink url="https://example.com/picture" />,
    'with a name': (
      <ExternalLink url="https://example.com/picture#author" utm={{ source: 'editor' }}>
        The photographer
      </ExternalLink>
    ),
  },
} satisfies Specimens
