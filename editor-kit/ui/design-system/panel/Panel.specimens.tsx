/*
 * Shows the panel surface at its three sides, with sections inside, and what happens when two
 * panels share a place. Framed and Content supply the same surroundings and filling, so that the
 * states differ in the panel's props alone where they can.
 */
import type { CSSProperties, ReactNode } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { ContainerSizeProvider } from '../container-size'
import { Field } from '../field'
import { ButtonGroup } from '../groups'
import { Section, SectionRow } from '../section'
import { PanelContainer, type PanelContainerProps } from '.'

/**
 * The fixed height with hidden overflow cuts off what is longer than the frame.
 */
const frame: CSSProperties = { background: 'var(--ozm-canvas)', height: 300, overflow: 'hidden', position: 'relative' }

/**
 * Covers three kinds of section: one with rows and a button in its heading, an empty one, and an
 * empty one that asks to keep its header.
 */
const Content = () => (
  <>
    <Section title="Arrange" headingAreaRight={<Button variant="plain" icon="@zelvan/Reset" aria-label="Reset" />}>
      <SectionRow>
        <Field.Root name="order">
          <Field.Label>Order</Field.Label>
        </Field.Root>
        <ButtonGroup>
          <Button centered icon="@zelvan/LayerBringForward" aria-label="Forward" />
          <Button centered icon="@zelvan/LayerSendBackward" aria-label="Backward" />
        </ButtonGroup>
      </SectionRow>
      <SectionRow>
        <Button centered>Group</Button>
        <Button centered>Lock</Button>
      </SectionRow>
    </Section>
    <Section title="Gone without content" />
    <Section title="Comments" showHeaderWhenEmpty />
  </>
)

/**
 * Width goes to the frame, all other props to the panel. Content stands between the tags and so
 * wins over children passed in.
 */
const Framed = ({ width = 340, ...panel }: PanelContainerProps & { width?: number }) => (
  <ContainerSizeProvider>
    <div style={{ ...frame, width }}>
      <PanelContainer {...panel}>
        <Content />
      </PanelContainer>
    </div>
  </ContainerSizeProvider>
)

/**
 * The bottom panel gets a frame of its own, a flex box that aligns its content to the end. In the
 * last state both panels are rendered, as PanelContainer knows nothing of its siblings; which one
 * shows is left to the styles.
 */
export default {
  part: 'Panel surface and sections',
  states: {
    left: <Framed />,
    'right, floating': <Framed position="right" floating />,
    bottom: (
      <ContainerSizeProvider>
        <div style={{ ...frame, alignItems: 'end', display: 'flex', width: 340 }}>
          <PanelContainer position="bottom">
            <Content />
          </PanelContainer>
        </div>
      </ContainerSizeProvider>
    ),
    'the last one shows': (
      <div style={{ ...frame, height: 60, width: 340 }}>
        {['First', 'Second'].map(
          (name): ReactNode => (
            <PanelContainer key={name}>{name}</PanelContainer>
          ),
        )}
      </div>
    ),
  },
} satisfies Specimens
