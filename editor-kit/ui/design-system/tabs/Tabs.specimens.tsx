/*
 * Shows the tabs with texts, with icons in their active and disabled states, and with labels that
 * are cut off. Each state is wrapped in `Shown`, which plays the owner and holds the choice, so
 * its tabs can be switched.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Tabs } from '.'

function Shown({ width, children }: { width: number; children: React.ReactNode }) {
  // The first choice is fixed, so each set of tabs needs one whose value is `in`.
  const [value, setValue] = useState('in')
  // The one panel takes the current choice as its own value. It therefore shows for whichever tab
  // is chosen, and its ids follow along.
  return (
    <div style={{ width }}>
      <Tabs value={value} onValueChange={setValue}>
        <Tabs.List aria-label="Animation">{children}</Tabs.List>
        <Tabs.Panel value={value}>
          <p style={{ margin: '8px 2px' }}>What comes with “{value}”.</p>
        </Tabs.Panel>
      </Tabs>
    </div>
  )
}

export default {
  part: 'Tabs',
  states: {
    texts: (
      <Shown width={240}>
        <Tabs.Tab value="in">In</Tabs.Tab>
        <Tabs.Tab value="loop">Loop</Tabs.Tab>
        <Tabs.Tab value="out">Out</Tabs.Tab>
      </Shown>
    ),
    'active and disabled': (
      <Shown width={240}>
        <Tabs.Tab value="in" icon="@zelvan/InAnimation" isActive tooltip="How it comes" />
        <Tabs.Tab value="loop" icon="@zelvan/LoopAnimation" isActive />
        <Tabs.Tab value="name" icon="@zelvan/Text" isActive activeStateColor="textVariable" />
        <Tabs.Tab value="out" icon="@zelvan/OutAnimation" isDisabled />
      </Shown>
    ),
    'with icons, cut off': (
      <Shown width={240}>
        <Tabs.Tab value="in" icon="@zelvan/InAnimation">
          Incoming
        </Tabs.Tab>
        <Tabs.Tab value="out" icon="@zelvan/OutAnimation">
          Going away slowly
        </Tabs.Tab>
      </Shown>
    ),
  },
} satisfies Specimens
