/*
 * Shows text cards that are active, open, closed, disabled or too long in name. `card` builds each
 * from an id, which is also its key and its label. The state `cards` holds the open flag of the
 * one card that can be toggled here.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Icon } from '../icon'
import { TextCardList, type TextCardProps } from '.'

const card = (id: string, props: Omit<TextCardProps, 'id'> = {}) => (
  <TextCardList.Card key={id} id={id} toggleAriaLabel="More" {...props}>
    <TextCardList.Leading>
      <Icon icon="@zelvan/Text" />
    </TextCardList.Leading>
    <TextCardList.Label>{id}</TextCardList.Label>
    {props.isActive && (
      <TextCardList.Trailing>
        <Icon icon="@zelvan/Checkmark" />
      </TextCardList.Trailing>
    )}
  </TextCardList.Card>
)

export default {
  part: 'TextCardList',
  states: {
    // A function, because `useState` has to be called while a component is drawn.
    cards: () => {
      const [isOpen, setOpen] = useState(true)
      // One element can serve as the content of three cards, since React mounts it separately in
      // each place.
      const inside = <TextCardList>{['Large', 'Small'].map((id) => card(id))}</TextCardList>
      return (
        <TextCardList style={{ width: 240 }}>
          {card('Headline', { isActive: true })}
          {card('Subtitle', { content: inside, isOpen, onToggleOpen: () => setOpen(!isOpen) })}
          {card('Body', { content: inside })}
          {card('Disabled', { content: inside, isDisabled: true })}
          {card('A name that is much too long for its row')}
        </TextCardList>
      )
    },
  },
} satisfies Specimens
