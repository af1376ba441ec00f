import { createHmac, randomBytes, randomUUID } from 'node:crypto';
import { Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Member, Person } from './types';

const emailOf = ({ person }: Member): string => String(person.fields.email ?? '').toLowerCase();

const withoutZeros = (number: string): string => number.trim().replace(/^0+/, '');

/** All members, and the tokens of those who are signed in. */
export class MemberBook {
  private readonly members = new Map<string, Member>();
  private readonly sessions = new Map<string, Member>();
  private readonly hashKey = randomBytes(32);
  private lastNumber = 100300000;
  private lastId = 5000;

  hash(password: string): string {
    return createHmac('sha256', this.hashKey).update(password).digest('hex');
  }

  nextId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  nextNumber(): string {
    this.lastNumber += 1;
    return String(this.lastNumber);
  }

  add(member: Member): Member {
    this.members.set(member.ffNumber, member);
    return member;
  }

  /** By frequent-flyer number, with or without leading zeros, or by e-mail address. */
  find(account: string): Member | undefined {
    if (!account.includes('@')) return this.members.get(withoutZeros(account));
    return [...this.members.values()].find((member) => emailOf(member) === account.toLowerCase());
  }

  /** A saved card of the member who pays, by its id or, as bookings name it, its masked number. */
  cardOf(name: string, member?: Member) {
    return member?.cards.find((card) => String(card.id) === name || card.maskedCreditCard === name);
  }

  signIn(member: Member): string {
    const token = randomUUID();
    this.sessions.set(token, member);
    return token;
  }

  signOut(token: string) {
    this.sessions.delete(token);
  }

  /** The signed-in member of a request, when it names one. */
  visitor({ headers }: Call): Member | undefined {
    return this.withToken(headers['user-token'] ?? '');
  }

  withToken(token: string): Member | undefined {
    return this.sessions.get(token);
  }

  signedIn(call: Call): Member {
    const member = this.visitor(call);
    if (!member) throw new Refusal(401, '27531301', 'The session has expired.', 'FIX');
    return member;
  }
}

export const nicknameOf = ({ fields }: Person): string => String(fields.nickname ?? '');
