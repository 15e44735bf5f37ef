"""Teaches the network that reads briefs (`../network.ts`). `teach.ts` sends it the lessons and takes the weights."""

import json
import math
import random
import struct
import sys

import torch
from torch import nn
from torch.nn.utils import clip_grad_norm_, rnn

ROWS, WORD, MEMORY = map(int, sys.argv[1:])
TOLD, WISHED, HEADLINE, BEGINS, GOES_ON = ROLES = range(5)
ROUNDS = 8
TOGETHER = 64
# What is hidden while it learns, so that it doesn't rely on single signs.
HIDDEN_SIGNS, HIDDEN_NUMBERS = 0.1, 0.15


class Reader(nn.Module):
    def __init__(self):
        super().__init__()
        # The last row stands for no sign.
        self.table = nn.EmbeddingBag(ROWS + 1, WORD, mode="sum", padding_idx=ROWS)
        nn.init.normal_(self.table.weight, 0, 0.1)
        self.memory = nn.GRU(WORD, MEMORY, 2, bidirectional=True, batch_first=True, dropout=HIDDEN_NUMBERS)
        self.rating = nn.Linear(2 * MEMORY, len(ROLES))
        self.steps = nn.Parameter(torch.zeros(len(ROLES), len(ROLES)))
        self.hide = nn.Dropout(HIDDEN_NUMBERS)

    def forward(self, signs, lengths):
        messages, words, _ = signs.shape
        known = self.hide(self.table(signs.flatten(0, 1)).view(messages, words, WORD))
        packed = rnn.pack_padded_sequence(known, lengths, batch_first=True, enforce_sorted=False)
        read, _ = rnn.pad_packed_sequence(self.memory(packed)[0], batch_first=True)
        return self.rating(self.hide(read))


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


IMPOSSIBLE = torch.zeros(len(ROLES), len(ROLES), dtype=torch.bool)
IMPOSSIBLE[[TOLD, WISHED, HEADLINE], GOES_ON] = True


def batches(lessons):
    """Messages of about the same length together, in another order each time."""
    random.shuffle(lessons)
    found = []
    for start in range(0, len(lessons), TOGETHER * 20):
        near = sorted(lessons[start : start + TOGETHER * 20], key=lambda lesson: len(lesson[1]))
        found += [near[first : first + TOGETHER] for first in range(0, len(near), TOGETHER)]
    random.shuffle(found)
    return found


def teach(lessons):
    reader = Reader()
    optimizer = torch.optim.Adam(reader.parameters(), 3e-3)
    last = ROUNDS * math.ceil(len(lessons) / TOGETHER)
    pace = torch.optim.lr_scheduler.LambdaLR(
        optimizer, lambda step: min(1, (step + 1) / 100) * (1 + math.cos(math.pi * min(1, step / last))) / 2
    )
    for round in range(ROUNDS):
        total = 0
        for batch in batches(lessons):
            signs, roles = zip(*batch)
            lengths = torch.tensor([len(each) for each in roles])
            signs = rnn.pad_sequence(signs, batch_first=True, padding_value=ROWS)
            signs = torch.where(torch.rand(signs.shape) < HIDDEN_SIGNS, ROWS, signs)
            loss = unlikeliness(reader, signs, rnn.pad_sequence(roles, batch_first=True), lengths)
            optimizer.zero_grad()
            loss.backward()
            clip_grad_norm_(reader.parameters(), 1)
            optimizer.step()
            pace.step()
            total += loss.item() * len(batch)
        print(f"Round {round + 1} of {ROUNDS}: {total / len(lessons):.4f}", file=sys.stderr, flush=True)
    return reader


def write(block):
    """A byte for each number, after how much one counts."""
    unit = block.abs().max().item() / 127
    sys.stdout.buffer.write(struct.pack("<f", unit) + (block / unit).round().to(torch.int8).numpy().tobytes())


torch.manual_seed(1)
random.seed(1)
reader = teach([tuple(map(torch.tensor, json.loads(line))) for line in sys.stdin])
weights = reader.state_dict()
write(weights["table.weight"][:ROWS])
for direction in ("l0", "l0_reverse", "l1", "l1_reverse"):
    for part in ("ih", "hh"):
        write(weights[f"memory.weight_{part}_{direction}"])
        write(weights[f"memory.bias_{part}_{direction}"])
for name in ("rating.weight", "rating.bias", "steps"):
    write(weights[name])
