import { findFreeSeats } from './findFreeSeats';

test.each([
  [1, '15B 15F 16A 16B 16C', '15B'],
  [2, '15A 15C 15D 15F 16A 16B', '16A 16B'],
  [3, '15A 15B 15F 17D 17E 17F', '17D 17E 17F'],
  [3, '15A 16B 16C 16D', '16B 16C 16D'],
  [3, '15B 15C 15E 16B 16C 16D', '16B 16C 16D'],
  [3, '15A 16B 17C 18D', '15A 16B 17C'],
])(
  '%i travelers get seats next to each other if possible, when %s are free',
  (count, free, seats) => {
    const isFree = (seat: string) => free.split(' ').includes(seat);
    expect(findFreeSeats('738', 'COACH', count, isFree).join(' ')).toBe(seats);
  },
);
