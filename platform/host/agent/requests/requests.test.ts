/*
 * Checks what a message to the design agent changes on the pages, and what it leaves alone. The
 * long conversations go through a whole test window: `begin` opens it and sends a brief, `ask`
 * sends each request and waits for the answer, and `textsOn` reads the pages back from the current
 * scene. Many of the other cases hand a plan and its rows straight to `readRequest` and look at
 * the edits and doubts that it gives. An edit only describes a change, so those tests run its
 * `plan` function themselves to see the outcome. Requests of one conversation build on each other,
 * so their order counts.
 */
import { appendChild, copyBlock } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { rowsOf } from '../../design/plan/texts/rewritten'
import { closeScene, contentsOf, type OpenScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { plain } from '../../design/scene/texts'
import type { TestWindow } from '../../testing/TestWindow'
import { openTestWindow } from '../../testing/testHost'
import { readRequest } from './readRequest'

/**
 * The brief serves twice, as the title of the new design and as its first message. What comes back
 * is a window whose first pages are already laid out, and the id that `ask` needs for all that
 * follows.
 */
async function begin(brief: string): Promise<{ readonly window: TestWindow; readonly id: string }> {
  const window = await openTestWindow()
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  // Each message names a model, so nothing is sent before the provider has listed at least one.
  await window.until(({ providers }) => providers.models.length > 0)
  const { id } = await window.invoke('create', { title: brief })
  // The answer to the brief isn't looked at, but it has to be awaited: a request sent earlier
  // would find no finished pages to change.
  await ask(window, id, brief)
  return { window, id }
}

/** Gives what the agent says in the end, with its question if it has one. */
async function ask(window: TestWindow, id: string, text: string): Promise<string> {
  // Tab and revision are taken from the snapshot at every call, so a message refers to the state
  // that the answer or save before it has left behind. Values kept from an earlier call would be
  // out of date.
  const { workingTabId: tabId, revision } = window.snapshot.active!
  await window.invoke('send', { id, tabId, revision, text, modelKey: 'claude:sonnet' })
  // Two things must hold at once: nothing is busy, and the last message has a finish time. While
  // there is no message yet the condition is undefined, which counts as not done. The state in
  // which it held is what the answer is read from.
  const { active } = await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)
  const { timeline } = active!.messages!.at(-1)!
  // Without a questionnaire the list is empty, and the answer consists of the agent's texts alone.
  const asked = active!.questionnaire?.questions.map(({ title }) => title) ?? []
  // Items of the timeline that aren't text are left out. The rest is joined with spaces, texts
  // first and questions last, so one string can be compared with the table.
  return [...timeline!.flatMap((item) => (item.type === 'text' ? [item.text] : [])), ...asked].join(' ')
}

/** The texts of each page, from its first to its last. */
const textsOn = ({ snapshot }: TestWindow): readonly string[] => {
  // The scene is opened anew at each call, so two calls before and after a request give two
  // independent pictures of the pages.
  const open = openScene(snapshot.active!.scene!)
  // Texts within a page are joined with “ | ”, and the conversations join the pages with a line
  // break. An expectation like “Sam Osei\nSolution” therefore says that one page ends with the
  // first text and the next begins with the second, which is how the order of slides is checked.
  return pagesIn(open).map((page) =>
    contentsOf(open, page)
      .flatMap(({ type, values }) => (type.name === 'text' ? [plain(values['text/text'])] : []))
      .join(' | '),
  )
}

const unclear = (said: string, text: string) =>
  `I didn’t understand “${said}”, so nothing changed for it. You can say, for example: change “${text}” to “…”, or make it bigger.`

/**
 * The answer where it is clear what should change but not into which words, as with “something
 * catchier” or a date of “next week”. It is English only; the German menu spells its answers out
 * in the table.
 */
const wording = (said: string, text: string) =>
  `I changed nothing for “${said}”. Only you can tell the words; say, for example: change “${text}” to “…”.`

/** What each request changes on the pages; nothing, where the agent can't do it. */
type Request = readonly [asked: string, answer: string, change?: readonly [gone: string, there: string]]

/**
 * Each request starts from the pages that the ones before it left, so adding, removing or moving
 * one can alter the answers expected further down. “Drop Late Bus” finds “10.15 pm Late Bus” only
 * because the first request moved it from 10 pm. Likewise the first “undo that” takes back the new
 * headline, although three requests that changed nothing came in between. An empty `gone` means
 * that nothing has to disappear; a missing `change` means that the texts stay as they are.
 */
const conversations: readonly { readonly brief: string; readonly requests: readonly Request[] }[] = [
  {
    brief: `Poster for our summer jazz night

Friday 17 July 2026, doors 7 pm
7.30 pm The Marlow Quartet
8.45 pm Ines van der Berg Trio
10 pm Late Bus
Tickets £12, students £8`,
    requests: [
      [
        "Late Bus can't start before 10.15, please change that",
        '“10 pm Late Bus” is now “10.15 pm Late Bus”.',
        ['10 pm', 'Late Bus | 10.15 pm'],
      ],
      ['the student price is £9 now', '“Tickets £12, students £8” is now “Tickets £12, students £9”.', ['£8', '£9']],
      [
        'swap The Marlow Quartet and the Ines van der Berg Trio, the trio opens',
        '“7.30 pm The Marlow Quartet” is now “7.30 pm Ines van der Berg Trio”. “8.45 pm Ines van der Berg Trio” is now “8.45 pm The Marlow Quartet”.',
        ['The Marlow Quartet | 7.30 pm', 'The Marlow Quartet | 8.45 pm'],
      ],
      [
        'It’s on 18 July',
        '“Friday 17 July 2026, doors 7 pm” is now “Saturday 18 July 2026, doors 7 pm”.',
        ['Friday 17', 'Saturday 18 July 2026, doors 7 pm'],
      ],
      [
        'Change the headline to “Jazz by the water” and add “Free drinks”',
        '“Summer jazz night” is now “Jazz by the water”. New: “Free drinks”.',
        ['Summer jazz night', 'Free drinks'],
      ],
      [
        'can you print 30 of these and bring them to the hall?',
        'I changed nothing for “print 30 of these and bring them to the hall”. I only work on the design itself. Exported from the editor, it can be printed or sent.',
      ],
      ['I need it by Friday 10 July', unclear('I need it by Friday 10 July', 'Saturday 18 July 2026, doors 7 pm')],
      ['make it fly', unclear('make it fly', 'Jazz by the water')],
      [
        'undo that',
        'It is as it was before “Change the headline to “Jazz by the water” and …”.',
        ['Jazz by the water', 'Summer jazz night'],
      ],
      ['headline in red and bigger', 'Now red: “Summer jazz night”. Now larger: “Summer jazz night”.'],
      ['no red please', 'Nothing is different for “no red”: it is so already, has no room, or couldn’t be seen.'],
      [
        'change the headline to something catchier',
        wording('change the headline to something catchier', 'Summer jazz night'),
      ],
      ['drop Late Bus', 'Gone: “10.15 pm Late Bus”.', ['Late Bus', 'The Marlow Quartet']],
      ['Use another picture.', 'There is another picture now.'],
    ],
  },
  {
    brief: `Speisekarte für unser Gasthaus „Zum Wilden Mann“

Vorspeisen
Flädlesuppe 5,50 €
Feldsalat mit Speck 8,90 €

Hauptgerichte
Käsespätzle (vegetarisch) 13,80 €
Forelle Müllerin 19,90 €

Ruhetag: Dienstag`,
    requests: [
      [
        'Käsespätzle kosten jetzt 14,50 und die Forelle 21',
        'Aus „Käsespätzle (vegetarisch) 13,80 €“ ist „Käsespätzle (vegetarisch) 14,50 €“ geworden. Aus „Forelle Müllerin 19,90 €“ ist „Forelle Müllerin 21,00 €“ geworden.',
        ['13,80 €', 'Forelle Müllerin | 21,00 €'],
      ],
      [
        'Ergänze Maultaschen in der Brühe, 9,80 bei den Vorspeisen',
        'Neu: „Maultaschen in der Brühe 9,80 €“.',
        ['', 'Maultaschen in der Brühe | 9,80 € | Hauptgerichte'],
      ],
      [
        'Ruhetag ist jetzt Dienstag UND Mittwoch',
        'Aus „Ruhetag: Dienstag“ ist „Ruhetag: Dienstag UND Mittwoch“ geworden.',
        ['', 'Ruhetag: Dienstag UND Mittwoch'],
      ],
      [
        'Tausche Forelle und Käsespätzle',
        'Jetzt an anderer Stelle: „Forelle Müllerin 21,00 €“ und „Käsespätzle (vegetarisch) 14,50 €“.',
        ['Käsespätzle (vegetarisch) | 14,50 € | Forelle', 'Forelle Müllerin | 21,00 € | Käsespätzle'],
      ],
      [
        'Feldsalat ohne Speck',
        'Aus „Feldsalat mit Speck 8,90 €“ ist „Feldsalat 8,90 €“ geworden.',
        ['mit Speck', 'Feldsalat | 8,90 €'],
      ],
      [
        'Schreib „(vegan)“ hinter Feldsalat',
        'Aus „Feldsalat 8,90 €“ ist „Feldsalat (vegan) 8,90 €“ geworden.',
        ['', 'Feldsalat (vegan) | 8,90 €'],
      ],
      [
        'Alle Hauptgerichte kosten jetzt 15 €',
        'Aus „Forelle Müllerin 21,00 €“ ist „Forelle Müllerin 15,00 €“ geworden. Aus „Käsespätzle (vegetarisch) 14,50 €“ ist „Käsespätzle (vegetarisch) 15,00 €“ geworden.',
        ['14,50 €', '15,00 €'],
      ],
      [
        'nee, vorher war besser',
        'Es ist wieder wie vor „Alle Hauptgerichte kosten jetzt 15 €“.',
        ['15,00 €', '14,50 €'],
      ],
      ['Der Feldsalat kann raus', 'Weg: „Feldsalat (vegan) 8,90 €“.', ['Feldsalat', 'Flädlesuppe']],
      [
        'Neue Rubrik Nachtisch vor den Hauptgerichten: Apfelküchle 6,50',
        'Neu: „Nachtisch“ und „Apfelküchle 6,50“.',
        ['', 'Nachtisch | Apfelküchle | 6,50 | Hauptgerichte'],
      ],
      [
        'Nachtisch soll ans Ende',
        'Jetzt an anderer Stelle: „Hauptgerichte“, „Forelle Müllerin 21,00 €“, „Nachtisch“, „Apfelküchle 6,50“ und mehr.',
        ['', '14,50 € | Nachtisch | Apfelküchle'],
      ],
      [
        'Die Flädlesuppe ist aus, dafür gibt’s Zwiebelsuppe 6',
        'Aus „Flädlesuppe 5,50 €“ ist „Zwiebelsuppe 6,00 €“ geworden.',
        ['Flädlesuppe', 'Zwiebelsuppe'],
      ],
      [
        'es heißt Vorspeißen, nicht Vorspeisen',
        'Aus „Vorspeisen“ ist „Vorspeißen“ geworden.',
        ['Vorspeisen', 'Vorspeißen'],
      ],
      [
        'Nein, so war es vorher besser.',
        'Es ist wieder wie vor „es heißt Vorspeißen, nicht Vorspeisen“.',
        ['Vorspeißen', 'Vorspeisen'],
      ],
      ['Bitte ein anderes Bild', 'Es gibt jetzt ein anderes Bild.'],
      [
        'Bitte auf Türkisch übersetzen',
        'Für „auf Türkisch übersetzen“ habe ich nichts geändert. Übersetzen kann ich nicht. Schick mir die anderen Worte, dann setze ich sie ein: ändere „Zum Wilden Mann“ in „…“.',
      ],
    ],
  },
  {
    brief: `Poster for the Blue Hour Trio. Friday 7 November, doors 7.30 pm. Tickets 12 €. Book now`,
    requests: [
      ['make the title bigger', 'Now larger: “Blue Hour Trio”.'],
      ['a bit more', 'Now larger: “Blue Hour Trio”.'],
      ['and red please', 'Now light red: “Blue Hour Trio”.'],
      [
        'undo that, I’d rather have it yellow',
        'It is as it was before “and red please”. Now yellow: “Blue Hour Trio”.',
      ],
      ['The button should say Buy now', '“Book now” is now “Buy now”.', ['Book', 'Buy now']],
      ['Add “Two sets” above the price', 'New: “Two sets”.', ['', 'Two sets | Tickets 12 €']],
      [
        'date in green, price in blue',
        'Now light green: “Friday 7 November, doors 7.30 pm”. Now light blue: “Tickets 12 €”.',
      ],
      ['make “Two sets” bold', 'Now bolder: “Two sets”.'],
      ['change Blue to New everywhere', '“Blue Hour Trio” is now “New Hour Trio”.', ['Blue Hour', 'New Hour Trio']],
      ['the headline should be light green', 'Now light green: “New Hour Trio”.'],
      ['thanks, looks great!', 'Gladly. Tell me whenever something is to be different.'],
      [
        'Move the concert to Saturday 8 November',
        '“Friday 7 November, doors 7.30 pm” is now “Saturday 8 November, doors 7.30 pm”.',
        ['Friday 7', 'Saturday 8'],
      ],
      [
        'Change Saturday to Sunday',
        '“Saturday 8 November, doors 7.30 pm” is now “Sunday 9 November, doors 7.30 pm”.',
        ['Saturday', 'Sunday 9 November'],
      ],
      ['Change the date to next week', wording('Change the date to next week', 'New Hour Trio')],
    ],
  },
  {
    brief: `Pitch deck for Parcel, 4 slides
1. Problem: 41 % of deliveries travel less than 3 km
2. Solution: cargo bikes by the hour
3. Team: Leyla Demir, Sam Osei
4. Ask: €600k seed`,
    requests: [
      [
        'Move the team slide before the solution slide',
        'The order is now: Parcel, Team, Solution, Ask.',
        ['', 'Sam Osei\nSolution'],
      ],
      ['Make slide 2 the last one', 'The order is now: Parcel, Solution, Ask, Team.', ['', 'Ask | €600k seed\nTeam']],
      ['no, back to how it was', 'It is as it was before “Make slide 2 the last one”.', ['', 'Sam Osei\nSolution']],
      ['Swap the first two slides', 'The order is now: Team, Parcel, Solution, Ask.', ['', 'Sam Osei\nParcel']],
      ['Can Parcel come first?', 'The order is now: Parcel, Team, Solution, Ask.', ['', '3 km\nTeam']],
      ['make slide 12 red', 'I changed nothing for “make slide 12 red”. It has only 4 of them.'],
      ["On the team slide it's €750k now", 'I’d rather ask first. Should “€750k” be on it?'],
      ["On the ask slide it's €750k now", '“€600k seed” is now “€750k seed”.', ['€600k', '€750k seed']],
      [
        'add a slide on competitors after team: vans, couriers',
        'The design has 5 pages now. New: “Competitors”, “Vans” and “Couriers”.',
        ['', 'Sam Osei\nCompetitors | Vans | Couriers\nSolution'],
      ],
      ['Delete slide 2. Wait no, keep that one, delete the last one', 'The design has 4 pages now.', ['Ask', 'Team']],
      ['delete slide 2 and delete slide 3', 'The design has 2 pages now.', ['Competitors', 'Solution']],
      ['there is too much text', wording('there is too much text', 'Parcel')],
      ['duplicate the solution slide', 'The design has 3 pages now.', ['', 'hour\nSolution']],
      ['undo that', 'It is as it was before “duplicate the solution slide”.', ['', 'Solution']],
      ['add a slide called Questions', 'The design has 3 pages now. New: “Questions”.', ['', 'Questions']],
      ['add “Thank you”', 'New: “Thank you”.', ['', 'Thank you']],
    ],
  },
  {
    brief: `Flyer for the 90th Wine Walk, only in October. Wines from £4.20, free tasting at eleven. Host: Ann Lee`,
    requests: [
      [
        'Free tasting is at 12, not eleven',
        '“Free tasting at eleven” is now “Free tasting at 12”.',
        ['eleven', 'Free tasting at 12'],
      ],
      [
        'in November instead of October',
        '“Only in October” is now “Only in November”.',
        ['October', 'Only in November'],
      ],
      ["She's called Anna Leigh, not Ann Lee", '“Host: Ann Lee” is now “Host: Anna Leigh”.', ['Ann Lee', 'Anna Leigh']],
      ['The hall is too cold', unclear('The hall is too cold', '90th Wine Walk')],
      ['put SOLD OUT over it', 'New: “SOLD OUT”.', ['', 'SOLD OUT']],
      ['the host is the mayor', unclear('the host is the mayor', 'Host: Anna Leigh')],
      ["it's the 91 not 90", '“90th Wine Walk” is now “91st Wine Walk”.', ['90th', '91st Wine Walk']],
    ],
  },
  {
    brief: `Menu for The Copper Kettle

Breakfast
Porridge £5.50
Full English £11.50

Drinks
Flat white £3.40
Orange juice £3.90`,
    requests: [
      [
        'Please take the orange juice off, the machine has broken.',
        'Gone: “Orange juice £3.90”.',
        ['Orange juice', '£3.40'],
      ],
      ['the machine has broken', unclear('the machine has broken', 'The Copper Kettle')],
      [
        'all prices up by 10%',
        '“Porridge £5.50” is now “Porridge £6.05”. “Full English £11.50” is now “Full English £12.65”. “Flat white £3.40” is now “Flat white £3.74”.',
        ['£5.50', '£12.65'],
      ],
      [
        'change Flat white to Cappuccino and remove the porridge',
        '“Flat white £3.74” is now “Cappuccino £3.74”. Gone: “Porridge £6.05”.',
        ['Porridge', 'Cappuccino | £3.74'],
      ],
      ['What size is it?', 'It measures 148 × 210 mm.'],
      [
        'Drinks on their own page',
        'The design has 2 pages now.',
        ['', 'Full English £12.65\nDrinks | Cappuccino £3.74'],
      ],
    ],
  },
  {
    brief: 'Three stories for the market',
    requests: [
      ['Add “Free entry”', 'Gone: “How it works”. New: “Free entry”.', ['How it works', 'The idea\nFree entry']],
      ['Add “Local food” below the headline', 'New: “Local food”.', ['', 'Market | Local food\nThe idea']],
      ['Page 3: Bring a bag', '“Free entry” is now “Bring a bag”.', ['Free entry', 'Bring a bag']],
      [
        "Change 'Bring a bag' to 'Bring two bags'",
        '“Bring a bag” is now “Bring two bags”.',
        ['Bring a bag', 'Bring two bags'],
      ],
      [
        'undo that and make it fly',
        "It is as it was before “Change 'Bring a bag' to 'Bring two bags'”. I changed nothing for “make it fly”.",
        ['Bring two bags', 'Bring a bag'],
      ],
    ],
  },
  {
    brief: 'App store screenshots for Tiny Steps',
    requests: [
      [
        'Add a page about parking',
        'The design has 4 pages now. New: “Parking”.',
        ['', 'Tiny Steps | Made for every day.'],
      ],
      ['The second picture can go', 'The design has 3 pages now.', ['', 'Tiny Steps']],
    ],
  },
]

// A failed check ends its conversation at once, since the later requests would start from the
// wrong pages. Other conversations still run, each in its own window.
test.each(conversations)(
  'later requests change what they name, and nothing else: $brief',
  async ({ brief, requests }) => {
    const { window, id } = await begin(brief)
    for (const [asked, answer, change] of requests) {
      // This has to be read before the request is sent, as the window keeps only its current state
      // at hand.
      const before = textsOn(window).join('\n')
      // The whole answer is compared, so it must name each change that was made and none besides.
      // “All prices up by 10%” has to list £5.50 as £6.05, £11.50 as £12.65 and £3.40 as £3.74,
      // and must not bring back the orange juice removed earlier.
      expect(await ask(window, id, asked)).toBe(answer)
      const after = textsOn(window).join('\n')
      // Requests about colour, size or pictures have no `change`: their answer tells of something
      // new, yet the words on all pages must be the same to the letter.
      if (!change) expect(after).toBe(before)
      else {
        const [gone, there] = change
        // Both checks share one array, so a failure shows at once which of them didn't hold, with
        // the pages before and after as its message. The first proves that the old text really was
        // there; with an empty `gone` it holds by itself, because every string includes the empty
        // one.
        expect([before.includes(gone), after.includes(there)], `${before}\n→\n${after}`).toEqual([true, true])
        // The old text must have left all pages, not just the one that was changed. This is
        // skipped where the new text contains the old: had “Fair” become “Book Fair”, the old word
        // would rightly still be found.
        if (gone && !there.includes(gone)) expect(after).not.toContain(gone)
      }
    }
  },
)

/**
 * Does what a person's save from the editor does: it takes the current scene, lets `change` write
 * to it and sends it back with the tab and revision it came from. `more` can add nothing but the
 * mark that the save holds no edit.
 */
async function save(window: TestWindow, change: (open: OpenScene) => void, more?: { readonly unchanged: true }) {
  const { id, workingTabId: tabId, revision, config, scene } = window.snapshot.active!
  const open = openScene(scene!)
  // `change` gives nothing back and works on the opened scene itself, so it has to run before
  // `closeScene` turns that scene into what is saved.
  change(open)
  // The configuration goes back just as it came. Only the scene can differ from what the window
  // already has.
  const envelope = { format: 'brisel-playground', version: 1, config: config!, scene: closeScene(open) } as const
  await window.invoke('save', { id, tabId: tabId!, revision, ...envelope, ...more })
}

// “Yellow” stands both in the headline and in the request, where “green, not yellow” looks just
// like an exchange of words. Read that way, the headline would become “Leaves go green”.
test('what is said of the colours of a design leaves its texts alone', () => {
  const plan = planFromMessage('Poster: Leaves go yellow')
  const { edits } = readRequest('It should be green, not yellow', { plan, rows: rowsOf(plan) })
  // Exactly one edit is expected, with a change to the plan and without any texts.
  expect(edits.map(({ texts, plan }) => [texts, plan !== undefined])).toEqual([[undefined, true]])
})

test.each(['blue should be darker, more like navy', 'less blue', 'change the blue to green'])(
  'a colour that is named changes alone: %s',
  (asked) => {
    const plan = planFromMessage('Poster for the harbour fest. Blue and white.')
    const { edits } = readRequest(asked, { plan, rows: rowsOf(plan) })
    // `plan` on an edit is a function from the old plan to the new one, and nothing has changed
    // until it is called.
    const next = edits[0]?.plan?.(plan)
    // The letters keep their colour exactly while the ground must get another. If the request led
    // to no edit, `next` is undefined and the match fails, so a request that is passed over can't
    // count as a success.
    expect(next?.palette).toMatchObject({
      ink: plan.palette.ink,
      ground: expect.not.stringMatching(plan.palette.ground),
    })
  },
)

// One sentence holds a wish for the whole design and one for a single text. They have to come
// apart at “and”, which belongs to neither, or the date would turn navy or the whole design grow.
test('a design and a thing on it may each have a wish', () => {
  const plan = planFromMessage('Poster for the harbour fest. Friday 7 November')
  const { edits } = readRequest('make it navy and put the date bigger', { plan, rows: rowsOf(plan) })
  expect(edits.map(({ said }) => said)).toEqual(['make it navy', 'put the date bigger'])
})

// The first request names a colour only to be rid of it, so pink must not be picked. In the
// second, two colours are wanted for different things: the expected name puts white letters on a
// navy ground, not the reverse.
test.each([
  ['too much pink, can we have something warmer', 'ember'],
  ['make it navy with white letters', '#ffffff on #152c63'],
])('what a design has too much of never becomes its colour, nor do its letters its ground: %s', (asked, name) => {
  const plan = planFromMessage('Poster for the harbour fest. Blue and white.')
  const { edits } = readRequest(asked, { plan, rows: rowsOf(plan) })
  expect(edits[0]?.plan?.(plan).palette.name).toBe(name)
})

test('a dish goes to the section that is named', () => {
  const plan = planFromMessage('Menu for The Copper Kettle\nLunch\nSoup £5\nPie £9\nDrinks\nTea £2\nBeer £4')
  const { edits } = readRequest('the pie should be under drinks', { plan, rows: rowsOf(plan) })
  // Each section becomes one list, its heading first and its rows after it, so a row in the wrong
  // section or place shows in the comparison.
  const sections = edits[0]?.plan?.(plan).texts.groups.map(({ heading, rows }) => [heading, ...rows])
  // The pie takes its price along, though the request names only the dish, and goes directly below
  // the new heading, ahead of the tea.
  expect(sections).toEqual([
    ['Lunch', 'Soup £5'],
    ['Drinks', 'Pie £9', 'Tea £2', 'Beer £4'],
  ])
})

test('letters grow together, so that all prices keep one size', async () => {
  const { window, id } = await begin('Menu for The Copper Kettle\nLunch\nPorridge £4.50\nEggs on toast £6')
  // Prices are found by their pound sign at the start, which works because a price stands in a
  // text block of its own, apart from its dish. The function reads the current scene each time, so
  // it can be called before and after the request.
  const sizes = () => {
    const open = openScene(window.snapshot.active!.scene!)
    const texts = pagesIn(open).flatMap((page) => contentsOf(open, page))
    return texts.flatMap(({ values }) => (values['text/text']?.startsWith('£') ? [values['text/fontSize']] : []))
  }
  // The default lets a missing price fail in the comparison below: if none were found before or
  // after, 0 would not be greater than 0.
  const [was = 0] = sizes()
  await ask(window, id, 'Bigger text')
  const [is = 0, other] = sizes()
  expect(is).toBeGreaterThan(was)
  // The menu has two prices, £4.50 and £6, and both must end at the same size. If the second had
  // vanished, `other` would be undefined and the check would fail too.
  expect(other).toBe(is)
})

test('a change can be taken back also after a save without any edit', async () => {
  const { window, id } = await begin('Poster for the jazz night')
  await ask(window, id, 'Make the headline smaller')
  // Only the name of the scene is written, and the save is marked as unchanged. It comes between
  // the request and its undoing, where it could be mistaken for the last thing to take back.
  await save(window, ({ blocks, scene }) => blocks.write(scene, 'name', 'In the way of the editor'), {
    unchanged: true,
  })
  expect(await ask(window, id, 'undo that')).toBe('It is as it was before “Make the headline smaller”.')
})

test('of a copy that the person has made nothing is told that isn’t so', async () => {
  const { window, id } = await begin('Poster for the jazz night')
  await save(window, (open) => {
    const [page] = pagesIn(open)
    // The headline is looked up by the name of its block, so this test relies on the layout giving
    // it that name.
    const headline = contentsOf(open, page!).find(({ values }) => values.name === 'Headline')
    // The copy gets its own words and size, so an answer that took it for the headline would have
    // to show it.
    const copy = copyBlock(open.blocks, headline!)
    appendChild(open.blocks, page!, copy)
    open.blocks.write(copy, 'text/text', 'Cake')
    open.blocks.write(copy, 'text/fontSize', 20)
  })
  // Only “Jazz night” may be named. An answer that also spoke of “Cake” would tell of a change to
  // a text the request didn't mean.
  expect(await ask(window, id, 'Change the headline to “Summer”')).toBe('“Jazz night” is now “Summer”.')
  expect(await ask(window, id, 'Make the headline smaller')).toBe('Now smaller: “Summer”.')
})

// A new date takes its weekday along: 7 November is a Friday, so the 9th makes it Sunday and the
// 8th Saturday. The opposite holds for what isn't said: “7.30 pm to 8” keeps its “pm”, and “ends
// at 3 pm” leaves the 9 at which the hours begin.
test.each([
  ['change 12 to 14', 'Tickets £12', 'Tickets £14'],
  ['change 7.30 pm to 8', 'Friday 7 November, 7.30 pm', 'Friday 7 November, 8 pm'],
  ['not 14 but 15', '9 to 14 on Sundays', '9 to 15 on Sundays'],
  ['change the date to 9 November', 'Friday 7 November, 7.30 pm', 'Sunday 9 November, 7.30 pm'],
  ['change the hours to 10 to 15', '9 to 14 on Sundays', '10 to 15 on Sundays'],
  ['on Sundays it ends at 3 pm', '9 to 14 on Sundays', '9 to 3 pm on Sundays'],
  ['it’s on Sunday the 16th', 'Friday 7 November, 7.30 pm', 'Sunday 16 November, 7.30 pm'],
  ['its actually the 8th of november', 'Friday 7 November, 7.30 pm', 'Saturday 8 November, 7.30 pm'],
  ['its £14 now not £12', 'Tickets £12', 'Tickets £14'],
  ['Friday is at 8 pm from now on', 'Friday 7 November, 7.30 pm', 'Friday 7 November, 8 pm'],
  ['all prices up by 50 cents', 'Tickets £12', 'Tickets £12.50'],
  ['the jazz moved to Saturday 8 November at 9', 'Friday 7 November, 7.30 pm', 'Saturday 8 November, 9 pm'],
])('of several values a request means the one that it names: %s', (asked, was, is) => {
  // The numbers lie close together on purpose: a day, a time, a price and a span of hours. “Change
  // 12 to 14” must reach the price although 14 already stands in the hours, and “not 14 but 15”
  // must reach the hours.
  const texts = ['Jazz night', 'Friday 7 November, 7.30 pm', 'Tickets £12', '9 to 14 on Sundays']
  const rows = texts.map((text, index) => ({ text, page: 0, isHeading: index === 0 }))
  const { edits } = readRequest(asked, { plan: planFromMessage('Jazz night'), rows })
  // Read from the outside in, this is one edit that holds one pair of old and new text. A second
  // row changed by the same request would fail here.
  expect(edits.map(({ texts }) => [...(texts ?? [])])).toEqual([[[was, is]]])
})

// How much goes depends on what the new words bring. “Tram 12” replaces “Tram 28” and not just the
// number, or the line would read “Tram Tram 12”. “Lena Kurz” has a surname, so “Max Roth” goes as
// a whole though only Max was named. “Café Wehner, Markt 2” brings its address and takes the full
// line, while “241” replaces just the end of a longer number.
test.each([
  ['£90 per dog', 'change the price to “£95 per dog, £160 for two”', '£95 per dog, £160 for two'],
  ['Tickets £9', 'change the price to “Free entry”', 'Free entry'],
  ['Adults £4, children free', 'change the prices to “Free entry”', 'Free entry'],
  ['Afternoon: Tram 28 to Graça', 'change 28 to “tram 12”', 'Afternoon: Tram 12 to Graça'],
  ['Mudlark Studio, Quay Lane 3', 'The address is Quay Street, not Quay Lane', 'Mudlark Studio, Quay Street 3'],
  ['Restaurant Seeblick, Ufergasse 8', 'change the restaurant to “Café Wehner, Markt 2”', 'Café Wehner, Markt 2'],
  ['Aylin Demir, Max Roth', 'change Max to “Lena Kurz”', 'Aylin Demir, Lena Kurz'],
  ['Danach Grillen im Garten', 'Statt Grillen bitte Kaffee und Kuchen', 'Danach Kaffee und Kuchen im Garten'],
  ['Thursday 15 October, 10 pm', 'ändere Donnerstag in „Freitag der 16.“', 'Friday 16 October, 10 pm'],
  ['Call 069 90009214', 'change 214 to “241”', 'Call 069 90009241'],
  ['Six Tuesdays', 'it’s eight Tuesdays', 'Eight Tuesdays'],
])('new words take the place of as much as they say themselves: %s, %s', (was, asked, is) => {
  // The line in question stands below a heading, so that it isn't the headline and must be found
  // by what the request says of it.
  const rows = ['Jazz night', was].map((text, index) => ({ text, page: 0, isHeading: index === 0 }))
  const { edits } = readRequest(asked, { plan: planFromMessage('Jazz night'), rows })
  expect(edits.map(({ texts }) => [...(texts ?? [])])).toEqual([[[was, is]]])
})

// Cases with nothing but a request must change no text. They leave open what is meant, as “an hour
// earlier” does, or what should stand there instead. Where the end of a span is named, only that
// end moves: “ends on the 25th” turns “3–10 May” into “3–25 May”. A request that gives both ends
// replaces the whole span with its own words.
test.each([
  ['the singer’s name is spelled Mariah, with an h', 'With Maria Costa', 'With Mariah Costa'],
  ['it’s 40 percent now', 'Books 30 % off', 'Books 40 % off'],
  ['the taxis are at midnight, not 7:30'],
  ['Wednesdays only until 3 pm'],
  ['children only until 2'],
  ['It should say “Small children free”', 'Children free', 'Small children free'],
  ['can it say 2031'],
  ['we need it an hour earlier'],
  ['the singing class ends an hour later'],
  ['our names should be in the right order first'],
  ['the team should be on one slide, not two'],
  ['the books have no time, it’s at 6 pm'],
  ['the class is for dancing, not singing', 'Singing class at 5 pm', 'Dancing class at 5 pm'],
  ['the class should be easier to find'],
  ['Instead of “Books 30 % off” say “Toys”', 'Books 30 % off', 'Toys'],
  ['call it Book Fair', 'Spring fair', 'Book Fair'],
  ['headline in capitals please', 'Spring fair', 'SPRING FAIR'],
  ['make slide 30 the last one'],
  ['“Spring fair” sounds dull, better “Toy day”', 'Spring fair', 'Toy day'],
  ['on Sunday there’s karate instead of judo', 'Sunday 18:00 Judo, 19:00 Boxing', 'Sunday 18:00 Karate, 19:00 Boxing'],
  ['we’re showing Toys instead of Books', 'Books 30 % off', 'Toys 30 % off'],
  ['the sale ends on the 25th', 'Sale 3–10 May', 'Sale 3–25 May'],
  ['the sale is from the 12th to the 14th of June', 'Sale 3–10 May', 'Sale 12th to the 14th of June'],
  ['the sale is a week later'],
  ['boxing is on Monday now'],
  ['boxing is also on Monday'],
  ['swap judo and boxing', 'Sunday 18:00 Judo, 19:00 Boxing', 'Sunday 18:00 Boxing, 19:00 Judo'],
  ['it should say Winter not Spring', 'Spring fair', 'Winter fair'],
  ['the new title is Book Fair', 'Spring fair', 'Book Fair'],
  ['The choir is called Oak Hall Singers'],
  ['the last line should say Bring a mat', 'Sunday 18:00 Judo, 19:00 Boxing', 'Bring a mat'],
  ["change the singing class's time to 6 pm", 'Singing class at 5 pm', 'Singing class at 6 pm'],
])(
  'without naming the old words a request changes those that it must mean, or none: %s',
  (asked, was = '', is = '') => {
    // Several lines compete for the same words: “Hall” could be a place or a choir, “class” could
    // lead to a time or a subject, and Judo and Boxing share one line and one day.
    const texts = [
      'Spring fair',
      'Singing class at 5 pm',
      'With Maria Costa',
      'Books 30 % off',
      'Children free',
      'Tue to Sat 9–18',
      'Meet near Elm Hall',
      'Sale 3–10 May',
      'Sunday 18:00 Judo, 19:00 Boxing',
    ]
    const rows = texts.map((text, index) => ({ text, page: 0, isHeading: index === 0 }))
    const { edits } = readRequest(asked, { plan: planFromMessage('Spring fair'), rows })
    // Without an old text there must be no edit at all, not even an empty one. Doubts aren't
    // looked at here, so such a request may still lead to a question.
    expect(edits.map(({ texts }) => [...(texts ?? [])])).toEqual(was ? [[[was, is]]] : [])
  },
)

// The words to add are taken out of the sentence around them and put in shape: “add a barbecue to
// the list” leaves “Barbecue”, and the German clause with its verb at the end becomes a main
// clause. Where a request only describes what is missing, as with the names of the sponsors,
// nothing may be made up.
test.each([
  ['It needs to say: Bring a mat', 'Bring a mat'],
  ['Oben soll stehen: Bei Regen im Saal', 'Bei Regen im Saal'],
  ['Schreib überall dazu: Bei Regen im Keller', 'Bei Regen im Keller'],
  ['Finderlohn 100 € bitte noch dazu', 'Finderlohn 100 €'],
  ['dogs are welcome, please add that', 'Dogs are welcome'],
  ['you forgot to say that dogs are welcome', 'Dogs are welcome'],
  ['Es soll noch draufstehen, dass kleine Hunde willkommen sind', 'Kleine Hunde sind willkommen'],
  ['add cash only', 'Cash only'],
  ['can you add a barbecue to the list', 'Barbecue'],
  ['add the names of our sponsors'],
  ['Bei Regen im Saal, das muss noch drauf', 'Bei Regen im Saal'],
  ['there’s also a typo in it'],
  ['that should go at the bottom'],
  ['add a nice border'],
  ['The address is missing, Mill Lane 4', 'Mill Lane 4'],
  ['there is a comma missing'],
  ['you forgot the price'],
])('what is missing comes to the page, if the request has its words: %s', (asked, text = '') => {
  const plan = planFromMessage('Jazz night. Friday 7 November. In the old hall')
  const { edits } = readRequest(asked, { plan, rows: rowsOf(plan) })
  // Each edit is applied to the original plan, and one that doesn't touch the plan adds no rows.
  const added = edits.flatMap((edit) => edit.plan?.(plan).texts.groups.flatMap(({ rows }) => rows) ?? [])
  // Rows that the plan had before are taken out, so what is left is what the request brought:
  // exactly one row, or none.
  expect(added.filter((row) => !rowsOf(plan).some((own) => own.text === row))).toEqual(text ? [text] : [])
})

// Two kinds of doubt meet in the removals. “Books” begins a longer piece, so `removal` offers the
// word alone and all of “Books 30 % off”. “Drinks” is a heading with two rows below it: that makes
// three rows for one thing named, and each is offered by itself.
test.each([
  ['the hall is now called Oak Hall', 'Should “Meet near Elm Hall” become “Oak Hall”?'],
  [
    'boxing moves to 19:30',
    'Which one do you mean?',
    'Sunday 19:30 Judo, 19:00 Boxing',
    'Sunday 18:00 Judo, 19:30 Boxing',
  ],
  ['remove the books', 'What should go?', 'Books', 'Books 30 % off'],
  ['cancel Sunday', 'What should go?', 'Sunday', 'Sunday 18:00 Judo, 19:00 Boxing'],
  ['remove the drinks', 'What should go?', 'Drinks', 'Cola £2', 'Tea £1'],
])('what may be meant in several ways is asked, and changes nothing: %s', (asked, question, ...options) => {
  const texts = [
    'Fair',
    'Meet near Elm Hall',
    'Children free',
    'Books 30 % off',
    'Sunday 18:00 Judo, 19:00 Boxing',
    'Drinks',
  ]
  // The drinks carry the text of their heading in `heading`. By this `removal` finds what stands
  // below a heading that is to go; without it only the word “Drinks” would be found.
  const rows = [
    ...texts.map((text) => ({ text, page: 0, isHeading: text === 'Fair' || text === 'Drinks' })),
    ...['Cola £2', 'Tea £1'].map((text) => ({ text, page: 0, heading: 'Drinks' })),
  ]
  const { edits, doubts } = readRequest(asked, { plan: planFromMessage('Fair'), rows })
  // As long as the question is open nothing may change, not even in the way that seems likeliest.
  expect(edits).toEqual([])
  expect(doubts.map(({ asks }) => asks?.question.en)).toEqual([question])
  // The first case lists no options and has only its question checked. For the others the number
  // and order of the answers count as well.
  if (options[0]) expect(doubts[0]?.asks?.answers.map(({ said }) => said.en)).toEqual(options)
})

test.each([
  // What the reader isn't sure of, and what it takes for no order.
  [0.3, false],
  [0.3, true],
])('what may not be meant at all is asked, too', (certainty, isOnlyGuessed) => {
  const plan = planFromMessage('Fair')
  const text = 'we have parking too'
  // The mark covers the whole sentence, from 0 to its length, and says that it is to be added, but
  // with a low certainty.
  const marked = [{ mark: 'add', text, from: 0, to: text.length, certainty } as const]
  // In one case the unsure reading is the only one. In the other an empty reading comes first and
  // the mark follows as a second choice. Both have to end in the same question.
  const readings = isOnlyGuessed ? [[], marked] : [marked]
  // The third argument supplies the readings, so the test sets the certainty itself and doesn't
  // depend on how the sentence would be read otherwise.
  const { edits, doubts } = readRequest(text, { plan, rows: rowsOf(plan) }, () => readings)
  expect(edits).toEqual([])
  // The question shows the text as it would stand on the page, with a capital at its start.
  expect(doubts.map(({ asks }) => asks?.question.en)).toEqual(['Should “We have parking too” be on it?'])
})

test('answers to such questions are carried out, and what is written instead is a wish', async () => {
  const { window, id } = await begin('Menu for The Copper Kettle\nLunch\nSoup £5\nPie £9')
  const answer = async (chosen: string) => {
    // Each question comes with new ids, so they are read at the moment of answering. Ids kept from
    // the first round would point to a question that is already settled.
    const { id: questionnaireId, questions } = window.snapshot.active!.questionnaire!
    await window.invoke('answerQuestionnaire', { id, questionnaireId, answers: { [questions[0]!.id]: chosen } })
    // An answer sets the agent to work just as a message does, so the wait is the same as in
    // `ask`. Reading the page earlier could show it without the change.
    await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)
    return textsOn(window)[0]
  }
  await ask(window, id, 'Add: 6 pm')
  expect(await answer('No')).not.toContain('6 pm')
  // The same request is sent again after a “No”: having declined once must not keep the question
  // from being asked a second time.
  await ask(window, id, 'Add: 6 pm')
  expect(await answer('Yes')).toContain('6 pm')
  await ask(window, id, 'Add: 7 pm')
  // What is written in place of “Yes” or “No” counts as a request of its own, and the offer it
  // passes over is dropped. The pattern demands both: its lookahead refuses “7 pm” anywhere in the
  // line, and “Sunny garden” must follow.
  expect(await answer('Add: Sunny garden')).toMatch(/^(?!.*7 pm).*Sunny garden/)
})

// These sentences are built like ones that bring new words: “the headline should be …” may be
// followed by a text or by a look. Taken for a text, “on two lines” would end up as the headline.
test.each([
  'make the date in our main colour',
  'the headline should be on two lines',
  'the price should be in a circle',
  'update the price to match the website',
  'Mach das Datum mit Rahmen',
])('how a text is to look never takes its place: %s', (asked) => {
  const plan = planFromMessage('Jazz night. Friday 7 November. Tickets £12')
  expect(readRequest(asked, { plan, rows: rowsOf(plan) }).edits).toEqual([])
})

// The time takes along the “doors” and the comma before it, which would say nothing alone. An
// empty new text means that the line goes. In the move, street and town stand in two rows, and one
// sentence has to change both.
test.each([
  ['remove the time', { 'Friday 7 November, doors 7.30 pm': 'Friday 7 November' }],
  ['remove the time and the price', { '7.30 pm': '', 'Tickets £12': '' }],
  ['Wir sind umgezogen: Hofweg 12, 80333 München', { 'Am Markt 5': 'Hofweg 12', '80331 München': '80333 München' }],
])('what belongs together goes and changes together: %s', (asked, changes) => {
  // The rows are made from the expected changes with a heading added in front, so each case lists
  // all rows that must change, and the heading must not be among them.
  const rows = ['Farm shop', ...Object.keys(changes)].map((text, index) => ({ text, page: 0, isHeading: index === 0 }))
  const { edits } = readRequest(asked, { plan: planFromMessage('Farm shop'), rows })
  // The texts of all edits are put together before comparing, so it makes no difference whether
  // one edit changes two rows or two edits change one each.
  expect(Object.fromEntries(edits.flatMap(({ texts }) => [...(texts ?? [])]))).toEqual(changes)
})

test('a verb holds for all that is listed after it', () => {
  const plan = planFromMessage('Jazz night. Friday 7 November')
  const { edits, missed } = readRequest('Add our address, 4 Mill Lane, and the number 555 0142', {
    plan,
    rows: rowsOf(plan),
  })
  // Here each edit works on the result of the one before, as both additions have to be in the same
  // plan at the end. Edits without a plan function pass it on as it is.
  const next = edits.reduce((now, edit) => edit.plan?.(now) ?? now, plan)
  // The rows must hold the bare address and number, without “our address” or “the number”. Other
  // rows may stand around them in any order.
  expect(rowsOf(next).map(({ text }) => text)).toEqual(expect.arrayContaining(['4 Mill Lane', '555 0142']))
  // No part of the sentence may be reported as not understood.
  expect(missed).toEqual([])
})

test.each(['The address has changed, can you update it?', 'Die Uhrzeit stimmt nicht'])(
  'what is wrong stays until somebody says what is right: %s',
  (asked) => {
    // The design has an address and a time, so both requests find what they speak of and lack only
    // the new value.
    const plan = planFromMessage('Flyer. Headline: Open studio. Saturday 7 June, 17 Uhr / 18 Quay Street / Free')
    // An empty array matches only an empty one here, so there must be neither a change nor a
    // question.
    expect(readRequest(asked, { plan, rows: rowsOf(plan) })).toMatchObject({ edits: [], doubts: [] })
  },
)

// Each part is repeated 12,000 times; the first alone gives 216,000 characters. The parts end in
// the middle of an order, never close a bracket or mix orders with plain sentences, where patterns
// that try many ways to match could take far longer with each repetition.
test.each([
  'change a to b and ',
  'Make it red. ',
  'Make it red. Row 7 sat there. ',
  'a slide about ',
  'add a slide\n',
  'to ',
  '(',
])('a later message of any length is read at once: %s', (part) => {
  const plan = planFromMessage('Pitch deck for Parcel: problem, solution, team')
  // The clock starts after the plan is made, so only the reading of the request is measured.
  const start = performance.now()
  const { edits } = readRequest(part.repeat(12_000), { plan, rows: rowsOf(plan) })
  expect(performance.now() - start).toBeLessThan(5000)
  // Thousands of repeated orders must not turn into thousands of edits, each of which would have
  // to be carried out afterwards.
  expect(edits.length).toBeLessThan(30)
})
