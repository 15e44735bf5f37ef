/*
 * Shows the breadcrumb with a short way and with names too long for its width.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Breadcrumb } from '.'

/**
 * All steps but the last become a link and a separator, the last the current page. The names serve
 * as React keys, so those before the last must differ from each other.
 */
const way = (...steps: string[]) => (
  <div style={{ width: 230 }}>
    <Breadcrumb aria-label="Breadcrumb">
      <Breadcrumb.List>
        {steps.slice(0, -1).flatMap((step) => [
          <Breadcrumb.Item key={step}>
            <Breadcrumb.Link name={step}>{step}</Breadcrumb.Link>
          </Breadcrumb.Item>,
          <Breadcrumb.Separator key={`after ${step}`} />,
        ])}
        <Breadcrumb.Item>
          <Breadcrumb.Page>{steps.at(-1)}</Breadcrumb.Page>
        </Breadcrumb.Item>
      </Breadcrumb.List>
    </Breadcrumb>
  </div>
)

export default {
  part: 'Breadcrumb',
  states: {
    'two steps': way('Elements', 'Images'),
    'long names': way('...', 'Photographs of the sea', 'Harbours in the morning'),
  },
} satisfies Specimens
