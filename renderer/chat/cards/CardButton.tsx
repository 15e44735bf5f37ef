/*
 * Draws a card's button in one of two looks. A caller's `className` is added to the look, while
 * other properties, even `type`, override the defaults.
 */
import { classNames } from 'basics/react'
import type { ComponentProps } from 'react'
import './cards.css'

interface CardButtonProps extends ComponentProps<'button'> {
  /** The one step forward of the card. */
  readonly primary?: boolean
}

export function CardButton({ primary, className, ...properties }: CardButtonProps) {
  const look = primary ? 'is-primary primary' : 'button'
  return <button type="button" className={classNames('chat-card-button is-small', look, className)} {...properties} />
}
