/*
 * Talks to the agent through a test window as a person would, then reads the saved scene to see
 * what came of it. Session holds the window and the id of one design, sends messages and hand-made
 * changes through the same invoke calls, and waits for the agent to rest before anything is read.
 * Nothing of the scene is cached: each getter opens the current snapshot anew, so a test keeps an
 * earlier state by holding on to what a getter gave it. The tests mostly compare such states
 * before and after a wish, together with the wording of the reply.
 */
import { contrast } from 'basics/colors'
import type { BlockValues } from 'platform/engine-module/scene-form'
import type { Design } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { colorOf, paint } from '../../design/scene/fills'
import { closeScene, contentsOf, type OpenScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { readPage } from '../../design/scene/readPage'
import { capHeight, textWidth } from '../../design/typefaces'
import type { TestWindow } from '../../testing/TestWindow'
import { openTestWindow } from '../../testing/testHost'

/**
 * Takes only the last message and joins its text items with spaces, leaving out other kinds of
 * timeline items. A reply in two parts thus reads as one string, which the tests match as a whole.
 */
const saidIn = ({ messages }: Design): string =>
  messages!
    .at(-1)!
    .timeline!.flatMap((item) => (item.type === 'text' ? [item.text] : []))
    .join(' ')

/** A person at work on one design: what they ask, what they do by hand, and what then stands in it. */
class Session {
  private constructor(
    private readonly window: TestWindow,
    private readonly id: string,
  ) {}

  /**
   * Resolves only after the brief has been sent as the first message and answered, so a test
   * starts with a finished first turn. In manual mode that turn ends with open questions, and
   * answer() has to come next.
   */
  static async begin(brief: string, designMode?: 'manual', style?: string): Promise<Session> {
    // A style has to exist before a design can use it, so such a session starts from the “ready”
    // profile. Any other session starts from the default window and connects the provider itself.
    const window = await openTestWindow(style ? { profile: 'ready' } : {})
    if (!style) await window.invoke('connect', { provider: 'claude', action: 'reopen' })
    // ask() names a model in every message, so the models have to be there before the first one is
    // sent.
    await window.until(({ providers }) => providers.models.length > 0)
    // Without a style, or with a name that no brand has, this is undefined, and the spread below
    // leaves the key out altogether.
    const designBrandId = window.snapshot.brands?.find(({ name }) => name === style)?.id
    const { id } = await window.invoke('create', {
      title: brief,
      ...(designMode && { designMode }),
      ...(designBrandId && { designBrandId }),
    })
    const session = new Session(window, id)
    await session.ask(brief)
    return session
  }

  /** Gives what the agent says in the end. */
  async ask(text: string): Promise<string> {
    const { window, id } = this
    // Tab and revision are read afresh for each message, since edits by hand and earlier turns may
    // have moved both on.
    const { workingTabId: tabId, revision } = window.snapshot.active!
    await window.invoke('send', { id, tabId, revision, text, modelKey: 'claude:sonnet' })
    // Waits for two things at once: nothing is running, and the last message has a finishing time.
    // Only then is its timeline read for the answer.
    const { active } = await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)
    return saidIn(active!)
  }

  /** Leaves the agent's questions open. */
  async answer(): Promise<void> {
    // Needs an open questionnaire, so it belongs right after begin() in manual mode. It skips with
    // no answers and waits until a review is there, which reviewed and approve() rely on.
    const { id: questionnaireId } = this.window.snapshot.active!.questionnaire!
    await this.window.invoke('answerQuestionnaire', { id: this.id, questionnaireId, answers: {}, skipped: true })
    await this.window.until(({ active, busy }) => !busy && active?.review)
  }

  /**
   * The addresses of the items in the order in which the review offers them, so that “the second
   * picture” in a note can be checked against the second entry.
   */
  get reviewed(): readonly string[] {
    return this.window.snapshot.active!.review!.items!.map(({ uri }) => uri)
  }

  /** Gives what the agent says until it rests. */
  async approve(note: string): Promise<string> {
    await this.window.invoke('approveCheckpoint', {
      id: this.id,
      tabId: this.window.snapshot.active!.workingTabId!,
      note,
    })
    // Waits only for the work to stop, not for a finished message as ask() does, because an
    // approval may lead to the next review instead of the end.
    const { active } = await this.window.until(({ busy }) => !busy)
    return saidIn(active!)
  }

  /** Puts a design that nobody here has made into a tab of its own. */
  async bringAlong(): Promise<void> {
    // Config and scene are taken before the new tab is made, so they are those of the design the
    // session has been working on.
    const { config, scene } = this.window.snapshot.active!
    const { workingTabId: tabId } = await this.window.invoke('tabDesignWithStyle', {
      id: this.id,
      tabId: this.window.snapshot.active!.workingTabId!,
    })
    const envelope = { format: 'brisel-playground', version: 1, config: config!, scene: scene! } as const
    // Saves the copied scene as the first content of the new tab, hence revision 0 and not the
    // revision of the tab it was copied from.
    await this.window.invoke('save', { id: this.id, tabId: tabId!, revision: 0, ...envelope })
  }

  /**
   * Changes the first block of that name, going through the pages in order; on a design of several
   * pages, later blocks of the same name stay as they are. Several fields go into one save.
   */
  async edit(name: string, values: Partial<BlockValues>): Promise<void> {
    await this.change((open) => {
      const block = pagesIn(open)
        .flatMap((page) => contentsOf(open, page))
        .find((each) => each.values.name === name)!
      // Object.entries loses the link between a field and the type of its value, so the casts
      // stand in for a check that the parameter type has already made.
      for (const [field, value] of Object.entries(values))
        open.blocks.write(block, field as keyof BlockValues, value as never)
    })
  }

  /**
   * The one way by which the session changes a scene by hand: open it, let the callback write into
   * it, close it and save it under the revision just read. The callback must work on the scene it
   * is handed, as only that one is saved.
   */
  private async change(byHand: (open: OpenScene) => void): Promise<void> {
    const { workingTabId: tabId, revision, config, scene } = this.window.snapshot.active!
    const open = openScene(scene!)
    byHand(open)
    const envelope = { format: 'brisel-playground', version: 1, config: config!, scene: closeScene(open) } as const
    await this.window.invoke('save', { id: this.id, tabId: tabId!, revision, ...envelope })
  }

  /**
   * Looks through all blocks of the scene, not just the contents of pages as edit() does, because
   * a page itself can be repainted too, such as “Page 2”.
   */
  async repaint(name: string, hex: string): Promise<void> {
    await this.change((open) =>
      paint(open.blocks, [...open.blocks.all()].find(({ values }) => values.name === name)!, hex),
    )
  }

  /** Gives one of the style's colours another look. */
  async changeStyle(style: string, from: string, hex: string): Promise<void> {
    // Works on the brand alone and saves nothing into the design. The swatch is found by its
    // present colour, but the edit addresses it by ramp and step, so the old colour must match
    // exactly.
    const { id } = this.window.snapshot.brands!.find(({ name }) => name === style)!
    const { canvas } = await this.window.invoke('brandOpen', { id })
    const { ramp, step } = canvas!.swatches.find((swatch) => swatch.hex === from)!
    await this.window.invoke('brandEdit', { id, edit: { op: 'colour', ramp, step, hex } })
  }

  /**
   * Tabs count from 0, so 0 is the first format that was made.
   */
  async select(tab: number): Promise<void> {
    await this.window.invoke('tabSelect', { id: this.id, tabId: this.window.snapshot.active!.tabs![tab].id })
  }

  /**
   * Deletes by the address of the document, while the session keeps its id. That is why a test can
   * go on asking afterwards.
   */
  async trash(): Promise<void> {
    const { designUri, documentName } = this.window.snapshot.active!
    await this.window.invoke('libraryDesignDelete', { uri: designUri!, title: documentName! })
  }

  /**
   * Gives undefined if no block has the name. The call inside is the imported function and not
   * this method, which could only be reached through this.
   */
  colorOf(name: string): string | undefined {
    const open = openScene(this.window.snapshot.active!.scene!)
    const block = pagesIn(open)
      .flatMap((page) => contentsOf(open, page))
      .find(({ values }) => values.name === name)
    return block && colorOf(open.blocks, block)
  }

  /** What the speaker says to each slide. */
  get notes(): readonly string[] {
    const open = openScene(this.window.snapshot.active!.scene!)
    // A page without notes gives an empty string rather than no entry, so the index in the list
    // remains the index of the slide.
    return pagesIn(open).map(({ values }) => values.metadata['brisel.speakerNotes'] ?? '')
  }

  async writeNotes(slide: number, notes: string): Promise<void> {
    await this.change((open) => {
      const page = pagesIn(open)[slide]
      // The metadata is written as one value, so its other entries are spread in first; otherwise
      // they would be lost with the note.
      open.blocks.write(page, 'metadata', { ...page.values.metadata, 'brisel.speakerNotes': notes })
    })
  }

  /** Texts that run off their page, or into what stands below them. */
  get textsBeyondTheirPlace(): readonly string[] {
    // Measures the set lines instead of trusting the box of the block, and gives the names of the
    // texts that don’t fit, so an empty list means that all is well placed.
    const open = openScene(this.window.snapshot.active!.scene!)
    return pagesIn(open).flatMap((page) => {
      const { blocks, width, height } = readPage(open, page)
      const texts = blocks.flatMap((block) => (block.kind === 'text' ? [block] : []))
      return texts.flatMap(({ name, x, y, lines, face, size, lineHeight }) => {
        const right = x + Math.max(...lines.map((line) => textWidth(line, face, size)))
        // Counts from the top of the capitals in the first line to the baseline of the last. Three
        // lines at size 100 and line height 1.2 reach the height of a capital plus 240 below y.
        const foot = y + capHeight(face, size) + (lines.length - 1) * size * lineHeight
        // Only blocks that start lower than the text count, and that also share some of its width.
        // The margin of 1 leaves out the text itself and its neighbours on the same line, and a
        // card behind the text starts higher up and is no collision.
        const isOverOther = blocks.some(
          (other) => other.y > y + 1 && other.y < foot && other.x < right && other.x + other.width > x,
        )
        return right > width || foot > height || isOverOther ? [name] : []
      })
    })
  }

  /**
   * A picture of the design at the moment of the call. Its values and its find() stay with the
   * scene opened here, so a design kept in a variable still answers for the time before a wish.
   */
  get design() {
    const open = openScene(this.window.snapshot.active!.scene!)
    const pages = pagesIn(open)
    const contents = pages.flatMap((page) => contentsOf(open, page))
    // In words, line breaks and other runs of white space become one space, and “ | ” stands
    // between blocks. A pattern can so span lines, and one without “ | ” shows that its words
    // stand in a single text.
    return {
      pages: pages.length,
      grounds: pages.map((page) => colorOf(open.blocks, page)),
      words: contents.map(({ values }) => values['text/text'].replace(/\s+/g, ' ')).join(' | '),
      order: contents.map(({ values }) => values.name),
      find: (name: string) => contents.find(({ values }) => values.name === name)?.values,
      pictures: contents.flatMap(({ values }) => {
        // Only contents filled with an image count, page by page, so the first entry is the first
        // picture of the first page that has one.
        const fill = open.blocks.get(values.fill)
        return fill?.type.name === 'fill/image' ? [fill.values['fill/image/imageFileURI']] : []
      }),
      title: this.window.snapshot.active!.title,
      name: this.window.snapshot.active!.documentName,
    }
  }
}

// Each wish may touch only what it names. The new date keeps “7 to 9 pm”, and the later change of
// time keeps the date and the place, while the headline moved by hand outlasts them all.
test('what a person wrote and moved stays through every later wish, and goes along to other formats', async () => {
  const session = await Session.begin('Poster for the jazz night on Friday 20 March, 7 to 9 pm, in Café Grundmann')
  await session.edit('Headline', { 'text/text': 'Jazz in the dark', x: 333 })
  const [before] = session.design.pictures
  const said = await session.ask('another picture, and warm brown colours')
  expect(said).toBe('There is another picture now. The colours are brown now.')
  expect(session.design.pictures).not.toContain(before)
  expect(session.design.find('Headline')).toMatchObject({ 'text/text': 'Jazz in the dark', x: 333 })

  await session.ask('It’s not Friday, it’s Saturday the 21st')
  expect(session.design.words).toMatch(/Saturday the 21st · 7 to 9 pm/)
  await session.ask('No, it is Friday 20 March')

  await session.ask('Change the time to 8 pm and add “Free entry”')
  expect(session.design.words).toMatch(/Friday 20 March · 8 pm · Café Grundmann · Free entry/)
  // Kept from before the story is made, since session.design then shows the new format. The story
  // has to carry over the picture of the poster as well as its words.
  const poster = session.design
  await session.ask('Make it a story too')
  expect(session.design.pages).toBe(3)
  expect(session.design.words).toMatch(/Jazz in the dark.*8 pm.*Free entry/)
  expect(session.design.pictures).toContain(poster.pictures[0])

  // Back on the poster, undoing takes away the time and the free entry in one go, as they came in
  // one message. After the edit by hand, a second undo finds nothing of the agent’s, and both
  // texts written by hand stay.
  await session.select(0)
  expect(await session.ask('undo that')).toBe('It is as it was before my last change.')
  expect(session.design.words).toMatch(/7 to 9 pm/)
  await session.edit('Kicker', { 'text/text': 'Tonight' })
  expect(await session.ask('undo that')).toMatch('There is no change of mine')
  expect(session.design.words).toMatch(/Tonight.*Jazz in the dark/)
})

// Green gives the pictures other addresses, so comparing addresses shows both the swap and the
// colours. Putting the old colours back must bring the same three addresses in the swapped order,
// not in the first one.
test('pictures that change places stay there in other colours', async () => {
  const session = await Session.begin('App store screenshots for Tide')
  const [first, second, third] = session.design.pictures
  expect(await session.ask('swap the pictures of screenshots 1 and 2')).toBe('Those two pictures have changed places.')
  expect(session.design.pictures).toEqual([second, first, third])
  await session.ask('make it green')
  expect(session.design.pictures).not.toContain(first)
  await session.ask('put back the old colours')
  expect(session.design.pictures).toEqual([second, first, third])
})

// A set drops duplicates, so a picture shown twice would bring the size below the number of
// screenshots.
test('every screenshot of a listing shows a picture of its own, and so does one that is added', async () => {
  const session = await Session.begin('4 app store screenshots for a habit tracker called Looply')
  expect(new Set(session.design.pictures).size).toBe(4)
  await session.ask('add another screenshot')
  expect(new Set(session.design.pictures).size).toBe(5)
})

// The design that comes back must include the later navy and gold and the kicker written by hand,
// not just what the brief asked for. A wish and a mere “go on” both have to lead there.
test.each(['Try another picture', 'Go on please'])(
  'a design that went to the trash is made again as it was, under its name: %s',
  async (text) => {
    const session = await Session.begin('Post about bread, red')
    await session.edit('Kicker', { 'text/text': 'Baked at six' })
    await session.ask('change the colours to navy and gold')
    const { grounds, title, name } = session.design
    await session.trash()
    await session.ask(text)
    expect(session.design).toMatchObject({ grounds, title, name })
    expect(session.design.words).toMatch(/baked at six/i)
  },
)

// Each row holds a wish, a pattern for the reply, and what must differ in the design. Besides
// plain wishes there are misspelled ones, half-understood ones, things that can’t be done and
// wishes too vague to act on; for these last the reply is what counts.
test.each([
  ['make it fly', /changed nothing/, {}],
  ['red headline and make it fly', /^The headline is red now.*\. I didn’t understand “make it fly”/, {}],
  ['add a QR code with our address', /^I can’t make QR codes/, {}],
  ['make the headline and the picture biger', /^The headline and the picture are larger now\.$/, {}],
  ['chnage the second card to yelow', /^The second card is yellow now/, { ground: [1, '#f0b429'] }],
  ['I love it, thanks!', /^Gladly/, {}],
  ['remove the last card', /gone/, { pages: 3 }],
  ['add a card about prices', /headed “Prices”/, { pages: 5, words: /Prices/ }],
  [
    'add a card with the title “Prices”',
    /^I added a page at the end, headed “Prices”\.$/,
    { pages: 5, words: /Tea.*Prices/ },
  ],
  ['On the second card it should say “First flush”', /First flush/, { words: /Tea.*First flush/ }],
  [
    'add a card about prices: a pot 6 €, a cup 3.50 €',
    /headed “Prices”/,
    { pages: 5, words: /Prices \| A pot 6 €, a cup 3.50 €/ },
  ],
  ['make the second card yellow', /yellow/, { ground: [1, '#f0b429'] }],
  ['replace “look” with “glance”', /“look” is “glance” now/, { words: /glance/ }],
  ['the second card is too crowded', /more air now/, {}],
  ['change tea to coffee', /“Tea” is “Coffee” now/, { words: /Coffee/ }],
  ['make the second card about prices', /“Prices”/, { words: /Prices/ }],
  ['the third card should be about water', /“Water”/, { words: /Water/ }],
  [
    'bullet points on the second card: water, leaves, time',
    /“Water, Leaves, Time”/,
    { words: /• Water • Leaves • Time/ },
  ],
  ['and a thank you card at the end', /headed “Thank you”/, { pages: 5, words: /Thank you/ }],
  ['make the headline shorter: Leaf', /now reads “Leaf”/, { words: /Leaf/ }],
  ['change the headline', /What is it to say/, {}],
  ['without the circle', /removed the circle/, { missing: 'Sun' }],
  ['with music please', /Only films can be heard/, {}],
  ['Bitte ein anderes Bild und die Überschrift „Tee“', /Bild.*Überschrift lautet jetzt „Tee“/, { words: /Tee/ }],
] as const)('“%s” is done, or said to be left', async (wish, answer, expected: Expected) => {
  // Every row gets a session of its own, so no wish builds on another. The brief yields four
  // cards, hence 3 pages after a removal and 5 after an addition.
  const session = await Session.begin('A carousel about tea, in green')
  const before = session.design
  expect(await session.ask(wish)).toMatch(answer)
  const { design } = session
  // A row that names no page count expects the count to stay the same, so a wish that adds or
  // loses a page by accident fails here.
  expect(design.pages).toBe(expected.pages ?? before.pages)
  if (expected.words) expect(design.words).toMatch(expected.words)
  if (expected.ground) expect(design.grounds[expected.ground[0]]).toBe(expected.ground[1])
  // Looks for the block in both states, since a block that was never there would otherwise pass as
  // removed.
  if (expected.missing) expect([before, design].map(({ find }) => !!find(expected.missing!))).toEqual([true, false])
  // A row that expects nothing must leave every word as it was: “the second card is too crowded”
  // may move things but not rewrite them. Wishes that mention the headline are exempt.
  if (Object.keys(expected).length === 0 && !/headline/.test(wish)) expect(design.words).toBe(before.words)
})

/**
 * What a row says of the design after the wish; a field left out makes no demand of its own. The
 * page in ground counts from 0, so [1, '#f0b429'] is the second card.
 */
interface Expected {
  readonly pages?: number
  readonly words?: RegExp
  readonly ground?: readonly [page: number, color: string]
  readonly missing?: string
}

// Asking for the other picture twice leads back to the first one, so the two take turns and no
// third appears.
test('what was asked for in passing words is found again: the other picture, lighter ones, and the old colours', async () => {
  const session = await Session.begin('Poster for the jazz night on 20 March, in red')
  const { grounds, pictures } = session.design
  expect(await session.ask('no, the other one')).toBe('The other picture stands there now.')
  expect(session.design.pictures).not.toEqual(pictures)
  await session.ask('the other one')
  expect(session.design.pictures).toEqual(pictures)

  // Two wishes in one message, each with its own sentence in the reply. The old colours then bring
  // back the grounds and the very pictures from the start, so the lighter photo goes too.
  expect(await session.ask('The photo is too dark, and make everything blue')).toBe(
    'The photo is lighter now. The colours are blue now.',
  )
  expect(session.design.pictures).not.toEqual(pictures)
  expect(await session.ask('put back the old colours')).toBe('It has its former colours again.')
  expect(session.design).toMatchObject({ grounds, pictures })
})

// The shorter headline has to survive the addition that follows. Once only “Second bakery” is
// left, the agent says that it finds nothing to drop instead of cutting further.
test('what is added leaves what was there, and a headline loses the words that it can spare', async () => {
  const session = await Session.begin('We’re opening a second bakery in Leipzig on 3 May!')
  expect(await session.ask('make the headline shorter')).toBe('The headline now reads “Second bakery”.')
  await session.ask('add the opening hours: Mon-Sat 7 to 18')
  expect(session.design.words).toMatch(/Second bakery.*3 May.*Leipzig.*Mon-Sat 7 to 18/)
  expect(await session.ask('make the headline shorter')).toMatch(/^I find nothing to leave out/)
})

// Prices change by the name of the dish, and a new dish goes to the end of the list. “Add our
// address” brings no address along, so the agent asks for it rather than making one up.
test('a menu lists what it offers, with prices that change and things that are added', async () => {
  const session = await Session.begin('A menu for our café: espresso 2.50, cappuccino 3.20, carrot cake 4')
  await session.ask('espresso is 2.80 now')
  expect(await session.ask('add flat white 3.50')).toBe('I added “Flat white 3.50”.')
  // The dishes follow one another without “ | ”, so they stand in one text, the added one
  // included.
  expect(session.design.words).toMatch(/Menu.*Espresso 2\.80 Cappuccino 3\.20 Carrot cake 4 Flat white 3\.50/)
  expect(await session.ask('mocha is missing, 3.90')).toBe('I added “Mocha 3.90”.')
  expect(await session.ask('make the mocha 4.20')).toMatch(/^It says Mocha 4\.20 now/)
  expect(await session.ask('add our address')).toMatch(/Tell me what it is/)
})

test('a dish of one day changes by itself, and what may be meant for the page can be added', async () => {
  const session = await Session.begin('Speisekarte: Montag Linsensuppe 5,50, Mittwoch Lasagne 7,90')
  await session.ask('Mittwoch gibt es Gnocchi statt Lasagne')
  // The dish changes but the price of 7,90 stays with its day. The bar at the end shows that
  // nothing was added to the list after it.
  expect(session.design.words).toMatch(/Montag\sLinsensuppe\s5,50 Mittwoch\sGnocchi\s7,90 \|/)
  expect(await session.ask('Kartenzahlung geht auch')).toMatch('sag: Ergänze „Kartenzahlung geht auch“')
})

// “20 June” is a day to register by and must not take the place of the weekly day. Changing
// Wednesday to Thursday then has to leave both 18:30 and that deadline alone.
test('a day by which people answer, or the other day of a class, leaves what else was said of the time', async () => {
  const session = await Session.begin('Poster for our yoga class every Wednesday 18:30')
  await session.ask('please register by 20 June')
  await session.ask('thursday not wednesday')
  expect(session.design.words).toMatch(/Every\sThursday.*18:30.*Please register by 20 June/i)
  // Taken before “no snow”, which asks to remove something that isn’t there: the reply says so,
  // and the picture must not be exchanged.
  const former = session.design.pictures
  expect(await session.ask('no snow')).toBe('There is no snow on it.')
  expect(session.design.pictures).toEqual(former)
  expect(await session.ask('make “18:30” pop')).toBe('“18:30” is larger now.')
  expect(session.design.words).toMatch(/Yoga class/)
})

// One message fills three cards, and the pattern demands the points in the order of their numbers,
// after the title.
test('the numbered things of a series are told in one message', async () => {
  const session = await Session.begin('Instagram carousel: 3 mistakes people make when watering plants')
  await session.ask('1. too often 2. cold water 3. no drainage')
  expect(session.design.words).toMatch(/3 mistakes.*Too often.*Cold water.*No drainage/)
})

// “Until 4” gives only an end, so the start stays: 10 to 2 becomes 10 to 4. The closed Wednesday
// joins the same list at its end, and the other days are untouched.
test('a sign lists the hours of each day, and one of them changes by itself', async () => {
  const session = await Session.begin('Opening hours sign: Mon–Fri 9 to 6, Sat 10 to 2, closed on Sunday')
  expect(await session.ask('Saturday until 4')).toMatch(/^It says Sat\s10\sto\s4 now/)
  await session.ask('closed on Wednesday')
  expect(session.design.words).toMatch(/Opening hours.*Mon–Fri 9 to 6 Sat 10 to 4 Closed on Sunday Closed on Wednesday/)
})

test('a look comes with its colours and its picture, and stays readable however dark it gets', async () => {
  const session = await Session.begin('Post about bread, red')
  const { pictures } = session.design
  expect(await session.ask('christmas themed')).toMatch(/^For “christmas” I gave it another picture/)
  expect(session.design.pictures).not.toEqual(pictures)
  for (const wish of ['darker', 'make it darker', 'even darker']) await session.ask(wish)
  // Taken after three rounds of darkening, when the ground and the headline must still be more
  // than 4 to 1 apart in contrast. The same state gives the kicker’s size before “bigger!”.
  const { grounds, find } = session.design
  expect(contrast(grounds[0]!, session.colorOf('Headline')!)).toBeGreaterThan(4)

  const { 'text/fontSize': size } = find('Kicker')!
  expect(await session.ask('bigger!')).toBe('The text is larger now.')
  expect(session.design.find('Kicker')!['text/fontSize']).toBeGreaterThan(size)

  // The photo becomes a block at the corner of the page and comes first in the order, before the
  // card. A plain blue background afterwards has to remove that block and not merely cover it.
  expect(await session.ask('make the background a photo')).toMatch(/fills the page.* send me a photo/)
  expect(session.design.find('Background')).toMatchObject({ x: 0, y: 0 })
  expect(session.design.order.slice(0, 2)).toEqual(['Background', 'Card'])
  await session.ask('a blue background')
  expect(session.design.find('Background')).toBeUndefined()
})

// “Jazz night” is the person’s own and stays, while date, time and free entry change. “And into
// French?” has no verb of translating and is still understood, then refused. On the way back the
// time reads “7 pm to 9 pm” and not “7 to 9 pm” as in the brief, so it is written anew rather than
// restored.
test('a design gets its other language, but for the person’s own words', async () => {
  const session = await Session.begin('Poster for the jazz night on Friday 20 March, 7 to 9 pm, free entry')
  expect(await session.ask('Translate this into German')).toMatch(/in German now.* they stay: “Jazz night”/)
  expect(session.design.words).toMatch(/Jazz night.*Freitag, 20\. März · 19 bis 21 Uhr · Eintritt frei/)
  expect(await session.ask('and into French?')).toMatch(/^I can’t translate into French/)
  await session.ask('back to English')
  expect(session.design.words).toMatch(/Friday 20 March · 7 pm to 9 pm · Free entry/)
})

// The address contains “summer” too, but only as part of a longer word. The replaced word also
// takes over the capital at the start of the headline.
test('a word is changed where it stands by itself, not in an address', async () => {
  const session = await Session.begin('Poster for our summer fair on 14 June, www.summerfair.org')
  await session.ask('change summer to winter')
  expect(session.design.words).toMatch(/Winter fair.*www\.summerfair\.org/)
})

// White on the pale ground could not be read, so the wish changes the ground along with the text,
// and the reply has to mention it.
test('white words on a pale page get a ground on which they can be read', async () => {
  const session = await Session.begin(
    'A poster for our summer flea market, Saturday 14 June, 10 to 4, Marktplatz Weimar',
  )
  expect(await session.ask('make the text white')).toMatch(/white now, on another ground/)
  expect(contrast(session.design.grounds[0]!, '#ffffff')).toBeGreaterThan(4)
})

test('notes at a review count, also for pages that are still to come', async () => {
  const session = await Session.begin('Carousel about our tea house, 3 cards', 'manual')
  await session.answer()
  // The list is read before approving, while the review is still open; afterwards it serves to
  // check which picture was taken.
  const [, second] = session.reviewed
  // The note speaks of a card that is made only after this review, so it must be remembered until
  // then. The green of the second card is checked at the very end.
  await session.approve('take the second picture, and the second card in green')
  expect(session.design.pictures[0]).toBe(second)
  expect(await session.approve('a blue background on the last card, and the headline “Leaf”')).toMatch(
    '**Leaf** is ready',
  )
  expect(session.design.grounds).toHaveLength(3)
  // Compares each ground with the blue, so the last card alone may have it. Green on the second
  // card shows that the note from the earlier review was not lost to the later one.
  expect(session.design.grounds.map((ground) => ground === '#2f6f9f')).toEqual([false, false, true])
  expect(session.design.grounds[1]).toBe('#4f7b4a')
})

test('a note at a review chooses a picture by what it shows', async () => {
  const session = await Session.begin('Poster for our bread stall at the harbour', 'manual')
  await session.answer()
  // The offered pictures are known by their place: the first shows the bread, the third the boat.
  // The notes name only what is to be seen, so a choice by position would not pass.
  const [bread, , boat] = session.reviewed
  await session.approve('Use the sailing boat')
  expect(session.design.pictures[0]).toBe(boat)
  expect(await session.ask('use the bread as the picture, please')).toBe('The picture shows the bread now.')
  expect(session.design.pictures[0]).toBe(bread)
})

// The scene arrives by a save and not by a turn of the agent. The kicker must still say “From
// elsewhere” after the wish, which it would not if the design were built again from the brief.
test('a design from elsewhere is changed as it is, not made anew', async () => {
  const session = await Session.begin('Poster for the harbour run on 14 June')
  await session.bringAlong()
  await session.edit('Kicker', { 'text/text': 'From elsewhere' })
  expect(await session.ask('Headline “Night run”, and in green')).toMatch(/Night run.*green/)
  expect(session.design.words).toMatch(/From elsewhere.*Night run.*14 June/)
})

test('texts that were set larger by hand stay in their places when they say something else, again and again', async () => {
  const session = await Session.begin('Poster for our summer party on Friday 20 June, 7 to 9 pm')
  await session.edit('Headline', { 'text/fontSize': 900 })
  // The wishes run on one design in turn, from long texts to a very short one, so a misfit left by
  // one of them would show at the next. Each check names its wish if it fails.
  for (const wish of [
    'The headline is “An evening with friends and neighbours from all around”',
    'It is on Wednesday 24 September, 10 am to 11.30 pm, at the Old Town Hall of Winchester',
    'translate to German',
    'The headline is “Fest”',
  ]) {
    await session.ask(wish)
    expect(session.textsBeyondTheirPlace, wish).toEqual([])
  }
  // Long headlines may force the size down from 900, but the short “Fest” must be large again.
  // Without this check, a size that only ever shrinks would pass.
  const { 'text/fontSize': size } = session.design.find('Headline')!
  expect(size).toBeGreaterThan(400)
})

test('new colours of a style reach what has its colours from there, and nothing else', async () => {
  const session = await Session.begin('A carousel about our ferry to the islands, 4 cards', undefined, 'Tidewater')
  // Headline and second page get colours of their own before the style changes, so they no longer
  // take them from there and must come through unchanged.
  await session.repaint('Headline', '#d0207a')
  await session.repaint('Page 2', '#cfe8a0')
  const before = session.design
  expect(before.grounds).toEqual(['#f6f1e7', '#cfe8a0', '#f6f1e7', '#17616b'])
  await session.changeStyle('Tidewater', '#17616b', '#7a2fb0')
  expect(await session.ask('Use the new colours of the style')).toMatch(/^What has its colours from the style/)
  // Only the fourth ground had the changed colour from the style. with() gives a copy that differs
  // in that one place, so the other three are checked as well.
  expect(session.design.grounds).toEqual(before.grounds.with(3, '#7a2fb0'))
  expect(session.design.pictures).toEqual(before.pictures)
  expect(session.colorOf('Headline')).toBe('#d0207a')
  expect(await session.ask('Use the new colours of the style')).toMatch(/^Nothing on it/)
  // The pictures stayed as they were through the first wish for the new colours; they follow only
  // when asked for by name.
  await session.ask('the pictures in the new colours, please')
  expect(session.design.pictures).not.toEqual(before.pictures)
})

test('slides come with notes for the speaker, which follow later wishes but for the person’s own', async () => {
  const session = await Session.begin('A presentation about our bike sharing start-up, 4 slides, with speaker notes')
  expect(new Set(session.notes).size).toBe(4)
  // Written on the second slide, as slides count from 0. From here on this note is the person’s
  // own and must be neither translated nor removed, unlike the ones around it.
  await session.writeNotes(1, 'Ask Mara to tell her story')
  await session.ask('translate to German, and add a page about prices')
  expect(session.notes).toEqual([
    expect.stringMatching(/^Begrüße alle/),
    'Ask Mara to tell her story',
    expect.stringMatching(/^Sag die Idee/),
    expect.stringMatching(/^Bitte nur/),
    expect.stringMatching(/Prices/),
  ])
  // Empty strings are filtered out, since every page still has an entry. What remains is the one
  // note written by hand.
  await session.ask('remove the notes')
  expect(session.notes.filter(Boolean)).toEqual(['Ask Mara to tell her story'])
})
