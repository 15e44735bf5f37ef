"""Teaches a network that reads (`../network.ts`). `learn.ts` sends it the lessons and takes the weights."""

import gzip
import json
import math
import random
import struct
import sys
from itertools import islice

import torch
from torch import multiprocessing, nn
from torch.nn.utils import clip_grad_norm_, parameters_to_vector, rnn, vector_to_parameters

SETTINGS = json.loads(sys.argv[1])
ROWS, WORD, MEMORY, ROLES, ROUNDS = (SETTINGS[name] for name in ("signs", "word", "memory", "roles", "rounds"))
TOGETHER = 256
# So many learn side by side, each from its share of those messages.
LEARNERS = 7
# What is hidden while it learns, so that it doesn't rely on single signs.
HIDDEN_SIGNS, HIDDEN_NUMBERS = 0.15, SETTINGS["hidden"]
GOES_ON = SETTINGS.get("goesOn", False)
# What is known of words changes slowly, so that those that no lesson has stay like the others.
PACE, PACE_OF_WORDS = 2e-3 if GOES_ON else 3e-3, 1e-3


class Reader(nn.Module):
    def __init__(self):
        super().__init__()
        # The last row stands for no sign.
        self.table = nn.EmbeddingBag(ROWS + 1, WORD, mode="sum", padding_idx=ROWS)
        nn.init.normal_(self.table.weight, 0, 0.1)
        # What one layer remembers on its two ways through a message is what the next one reads.
        self.ways = nn.ModuleList(nn.GRU(size, MEMORY) for size in (WORD, WORD, 2 * MEMORY, 2 * MEMORY))
        self.rating = nn.Linear(2 * MEMORY, ROLES)
        self.steps = nn.Parameter(torch.zeros(ROLES, ROLES))
        self.hide = nn.Dropout(HIDDEN_NUMBERS)

    def forward(self, signs, lengths):
        messages, words, _ = signs.shape
        place = torch.arange(words)[:, None]
        turned = torch.where(place < lengths, lengths - 1 - place, place)[:, :, None]

        def turn(read):
            return read.gather(0, turned.expand(-1, -1, read.shape[2]))

        known = self.hide(self.table(signs.flatten(0, 1)).view(messages, words, WORD)).transpose(0, 1)
        # Packing them by their lengths would take many times as long.
        for ahead, back in (self.ways[:2], self.ways[2:]):
            known = self.hide(torch.cat([ahead(known)[0], turn(back(turn(known))[0])], 2))
        return self.rating(known).transpose(0, 1)


def blocks(reader):
    """All numbers that it learns, in the order in which they are written."""
    learned = reader.state_dict()
    yield learned["table.weight"][:ROWS]
    for way in range(4):
        for part in ("ih", "hh"):
            yield learned[f"ways.{way}.weight_{part}_l0"]
            yield learned[f"ways.{way}.bias_{part}_l0"]
    for name in ("rating.weight", "rating.bias", "steps"):
        yield learned[name]


def remember(reader, name):
    """Begins with what a network has learned before: with all of it to go on, else with what it knows of single words."""
    with gzip.open(name) as file:
        for block in islice(blocks(reader), None if GOES_ON else 1):
            (unit,) = struct.unpack("<f", file.read(4))
            numbers = torch.frombuffer(bytearray(file.read(block.numel())), dtype=torch.int8)
            block.copy_(numbers.view(block.shape) * unit)


def unlikeliness(reader, signs, roles, lengths):
    """How unlikely the marked roles are among all that the words could have (a conditional random field)."""
    ratings = reader(signs, lengths)
    steps = reader.steps.masked_fill(IMPOSSIBLE, -1e4)
    own = ratings.gather(2, roles[:, :, None]).squeeze(2)
    every, marked = ratings[:, 0], own[:, 0]
    for word in range(1, ratings.shape[1]):
        goes_on = word < lengths
        further = torch.logsumexp(every[:, :, None] + steps, 1) + ratings[:, word]
        every = torch.where(goes_on[:, None], further, every)
        marked = marked + goes_on * (own[:, word] + steps[roles[:, word - 1], roles[:, word]])
    return (torch.logsumexp(every, 1) - marked).sum() / lengths.sum()


IMPOSSIBLE = torch.zeros(ROLES, ROLES, dtype=torch.bool)
for before, after in SETTINGS["impossible"]:
    IMPOSSIBLE[before, after] = True


def batches(lessons):
    """Messages of about the same length together, in another order each time."""
    random.shuffle(lessons)
    found = []
    for start in range(0, len(lessons), TOGETHER * 10):
        near = sorted(lessons[start : start + TOGETHER * 10], key=lambda lesson: len(lesson[1]))
        # Each learner needs one at least.
        found += [near[first : first + TOGETHER] for first in range(0, len(near) - LEARNERS + 1, TOGETHER)]
    random.shuffle(found)
    return found


def side_by_side(reader):
    """All weights in one row that every process sees and changes."""
    row = parameters_to_vector(reader.parameters()).detach().share_memory_()
    vector_to_parameters(row, reader.parameters())
    return row


def learn(place, reader, weights, noticed, met, lessons):
    """What one learner does: it reads its share of the messages, and changes its share of the weights by what all have noticed."""
    torch.manual_seed(place)
    random.seed(1)
    first, last = (len(weights) * each // LEARNERS for each in (place, place + 1))
    words = min(max(first, ROLES * ROLES + (ROWS + 1) * WORD), last)
    own = [nn.Parameter(weights[first:words]), nn.Parameter(weights[words:last])]
    optimizer = torch.optim.Adam([{"params": own[:1], "lr": PACE_OF_WORDS}, {"params": own[1:]}], PACE)
    steps = ROUNDS * math.ceil(len(lessons) / TOGETHER)
    pace = torch.optim.lr_scheduler.LambdaLR(
        optimizer, lambda step: min(1, (step + 1) / 100) * (1 + math.cos(math.pi * min(1, step / steps))) / 2
    )
    for round in range(ROUNDS):
        total = 0
        for batch in batches(lessons):
            signs, roles = zip(*batch[place::LEARNERS])
            lengths = torch.tensor([len(each) for each in roles])
            signs = rnn.pad_sequence(signs, batch_first=True, padding_value=ROWS)
            signs = torch.where(torch.rand(signs.shape) < HIDDEN_SIGNS, ROWS, signs)
            loss = unlikeliness(reader, signs, rnn.pad_sequence(roles, batch_first=True), lengths)
            reader.zero_grad()
            loss.backward()
            clip_grad_norm_(reader.parameters(), 1)
            torch.cat([each.grad.flatten() for each in reader.parameters()], out=noticed[place])
            met.wait()
            own[0].grad, own[1].grad = noticed[:, first:last].mean(0).split([words - first, last - words])
            optimizer.step()
            pace.step()
            met.wait()
            total += loss.item() * len(batch)
        if place == 0:
            print(f"Round {round + 1} of {ROUNDS}: {total / len(lessons):.4f}", file=sys.stderr, flush=True)


def write(block):
    """A byte for each number, after how much one counts."""
    unit = block.abs().max().item() / 127
    sys.stdout.buffer.write(struct.pack("<f", unit) + (block / unit).round().to(torch.int8).numpy().tobytes())


if __name__ == "__main__":
    lessons = [tuple(map(torch.tensor, json.loads(line))) for line in sys.stdin]
    reader = Reader()
    if "former" in SETTINGS:
        remember(reader, SETTINGS["former"])
    weights = side_by_side(reader)
    noticed = torch.zeros(LEARNERS, len(weights)).share_memory_()
    # Forks share the lessons.
    forks = multiprocessing.get_context("fork")
    shared = (reader, weights, noticed, forks.Barrier(LEARNERS, timeout=60), lessons)
    learners = [forks.Process(target=learn, args=(place, *shared)) for place in range(LEARNERS)]
    for learner in learners:
        learner.start()
    for learner in learners:
        learner.join()
    if any(learner.exitcode for learner in learners):
        sys.exit(1)
    for block in blocks(reader):
        write(block)
