/*
 * Holds the ticket exchanges; a single row lists several units for its ticket.
 */
namespace kvo.database;

public sealed class SelectTicketTable : DataTable<SelectTicket>;
