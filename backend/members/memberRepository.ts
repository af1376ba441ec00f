import { createHash, randomBytes, randomUUID, scryptSync, timingSafeEqual } from 'node:crypto';
import { ApiError, sessionExpiredError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { JsonRecord } from '../jsonRecords';
import type { Member, Person, SavedCard } from './types';

const getEmail = ({ person }: Member): string => String(person.fields.email ?? '').toLowerCase();

const withoutZeros = (number: string): string => number.trim().replace(/^0+/, '');

const COST = { N: 4096 };

/** Passwords are kept in this form only, with a salt of their own before the dot. */
export function hashPassword(password: string, salt = randomBytes(16).toString('hex')): string {
  return `${salt}.${scryptSync(password, salt, 32, COST).toString('hex')}`;
}

export function isPassword(password: string, hash: string): boolean {
  const given = hashPassword(password, hash.split('.')[0]);
  return given.length === hash.length && timingSafeEqual(Buffer.from(given), Buffer.from(hash));
}

/** Tells it by its shape: to compare a password takes a while, by intention. */
export const isPasswordHash = (hash: string): boolean => /^[\da-f]{32}\.[\da-f]{64}$/.test(hash);

const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');

/** All members, and who is signed in. */
export class MemberRepository {
  private readonly members = new Map<string, Member>();
  /** How the airline's own members were at first. */
  private readonly builtIn = new Map<string, string>();
  /** Numbers of members by the hash of their session's token. */
  private readonly sessions = new Map<string, string>();
  private lastNumber = 100300000;
  private lastId = 5000;

  nextId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  nextNumber(): string {
    this.lastNumber += 1;
    return String(this.lastNumber);
  }

  add(member: Member): Member {
    const { ffNumber, person, travellers, cards, giftCards } = member;
    const ids = [person, ...travellers, ...cards, ...giftCards].map(({ id }) => id);
    this.lastId = Math.max(this.lastId, ...ids);
    this.lastNumber = Math.max(this.lastNumber, Number(ffNumber));
    this.members.set(ffNumber, member);
    return member;
  }

  addBuiltIn(member: Member) {
    this.builtIn.set(member.ffNumber, JSON.stringify(member));
    this.add(member);
  }

  /** New members, and those of the airline's own that somebody changed. */
  getModified(): Member[] {
    return [...this.members.values()].filter(
      (member) => this.builtIn.get(member.ffNumber) !== JSON.stringify(member),
    );
  }

  /** By frequent-flyer number, with or without leading zeros, or by e-mail address. */
  find(account: string): Member | undefined {
    if (!account.includes('@')) return this.members.get(withoutZeros(account));
    return [...this.members.values()].find((member) => getEmail(member) === account.toLowerCase());
  }

  /**
   * The saved card with which a member pays. Bookings name it by its masked number, which two cards may share: their
   * brand and date tell them apart. Nobody guesses which of them is to pay.
   */
  findSavedCard({ cardId, ccNumber, cardCode, expiryDate }: JsonRecord, member?: Member) {
    if (cardId && !member) throw sessionExpiredError();
    // One that was removed meanwhile is refused as a card, and ends no session.
    if (cardId) return member?.cards.find(({ id }) => String(id) === String(cardId));
    const cards = member?.cards.filter(({ maskedCreditCard }) => maskedCreditCard === ccNumber);
    const isMeant = ({ fields }: SavedCard) =>
      fields.cardCode === cardCode && fields.expiryDate === expiryDate;
    return cards?.find(isMeant) ?? (cards?.length === 1 ? cards[0] : undefined);
  }

  signIn(member: Member): string {
    const token = randomUUID();
    this.sessions.set(hashToken(token), member.ffNumber);
    return token;
  }

  signOut(token: string) {
    this.sessions.delete(hashToken(token));
  }

  /** Whoever has lost a phone changes the password: nobody stays signed in with the old one. */
  changePassword(member: Member, password: string) {
    member.passwordHash = hashPassword(password);
    for (const [hash, ffNumber] of this.sessions) {
      if (ffNumber === member.ffNumber) this.sessions.delete(hash);
    }
  }

  allSessions(): Map<string, string> {
    return this.sessions;
  }

  restoreSessions(sessions: Map<string, string>) {
    for (const [hash, ffNumber] of sessions) this.sessions.set(hash, ffNumber);
  }

  /** The signed-in member of a request, when it names one. */
  findSignedIn({ headers }: ApiRequest): Member | undefined {
    return this.holder(headers['user-token']);
  }

  /** Whose session a token is. One that has ended makes nobody a guest unasked. */
  holder(token: string | undefined): Member | undefined {
    const member = token ? this.findByToken(token) : undefined;
    if (token && !member) throw sessionExpiredError();
    return member;
  }

  findByToken(token: string): Member | undefined {
    return this.members.get(this.sessions.get(hashToken(token)) ?? '');
  }

  requireSignedIn(call: ApiRequest): Member {
    const member = this.findSignedIn(call);
    if (!member) throw sessionExpiredError();
    return member;
  }
}

/** Points leave the balance before anything is sold for them, so that nobody spends them twice. */
export function redeemPoints(member: Member | undefined, points: number) {
  if (!member || member.balance < points) {
    throw new ApiError(409, '22111311', 'The member does not have enough points.', 'FIX');
  }
  member.balance -= points;
}

export const getNickname = ({ fields }: Person): string => String(fields.nickname ?? '');
